import { WizardErrorStep } from "orvela_mobile/components/Wizard/WizardErrorStep";
import { KV508Shared as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";
import { useTexts } from "ov-components/Locales/useTexts";

/** In a browser, say. */
export function ErrorClientUnableToConnectToThermostat() {
  const { unableToConnect } = useTexts(texts);
  return (
    <WizardErrorStep>
      <p>{unableToConnect}</p>
    </WizardErrorStep>
  );
}
