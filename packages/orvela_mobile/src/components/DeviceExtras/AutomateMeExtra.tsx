import { operate } from "orvela_mobile/components/Controls/operate";
import { DetailsSection } from "orvela_mobile/components/Details/DetailsSection";
import { showOptionsOnceRead } from "orvela_mobile/components/Dialogs/OptionsOverlay";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Button } from "ov-components/Button";
import { AutomateMeExtra as texts } from "ov-components/Locales/sections/orvela_mobile/deviceExtras/AutomateMeExtra";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import type { ExtraProps } from "./ExtraProps";

/** A button that creates an automation for a device. */
export function AutomateMeExtra(props: ExtraProps) {
  const { model } = props;
  const { automateMe, automatedTemplate } = useTexts(texts);

  function finish() {
    Dispatch("SHOW_TOAST", template(automatedTemplate, { name: model.get("name") ?? "" }));
    // Fetches the device's new state, but doesn't wait for the reply, so that the automation's form closes immediately.
    model.fetch({ quiet: true }).catch(() => {});
  }

  const automate = () => showOptionsOnceRead(() => model.createAutomateSchema(), finish);

  return (
    <DetailsSection style={{ textAlign: "center" }}>
      <Button onTap={() => operate(props, "", automate)}>{automateMe}</Button>
    </DetailsSection>
  );
}
