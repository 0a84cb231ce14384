import { AlertDialog } from "orvela_mobile/components/Dialogs/AlertDialog";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { VantorDemoMessage as texts } from "ov-components/Locales/sections/orvela_mobile/VantorDemoMessage";
import { useTexts } from "ov-components/Locales/useTexts";
import { useState } from "react";

/** The greeting of the demo. Opens by itself until the user has dismissed it once. */
export function VantorDemoDialog() {
  const { demoMessage, okButton } = useTexts(texts);
  const [isOpen, setIsOpen] = useState(Boolean(Store.appState?.isFirstVisit));

  function dismiss() {
    setIsOpen(false);
    Dispatch("APP_FIRST_DEMO_VISIT");
  }

  return <AlertDialog open={isOpen} message={demoMessage} buttonText={okButton} onDismiss={dismiss} />;
}
