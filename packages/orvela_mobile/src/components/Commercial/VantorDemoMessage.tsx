import { AlertDialog } from "orvela_mobile/components/Dialogs/AlertDialog";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { useTexts } from "ov-components/ContextWrappers/UserLanguageContext";
import { useState } from "react";

/** Greets whoever has just entered the demo, until they have dismissed it once. */
export function VantorDemoMessage() {
  const { demoMessage, okButton } = useTexts().orvela_mobile.VantorDemoMessage;
  const [isOpen, setIsOpen] = useState(() =>
    Boolean(Store.appState?.inDemoMode && Store.appState.isFirstVisit),
  );

  function dismiss() {
    setIsOpen(false);
    Dispatch("APP_FIRST_DEMO_VISIT");
  }

  return <AlertDialog open={isOpen} message={demoMessage} buttonText={okButton} onDismiss={dismiss} />;
}
