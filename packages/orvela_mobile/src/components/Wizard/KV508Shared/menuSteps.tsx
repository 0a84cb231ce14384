/** How to open the thermostat's own access point: one press or one look at its menu after another. */
import { SSID } from "orvela_mobile/api/kv508";
import { InstructionalVideo } from "orvela_mobile/components/Wizard/InstructionalVideo";
import { WizardStepWrapper } from "orvela_mobile/components/Wizard/WizardStepWrapper";
import { KV508Shared as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";

export const StepPressMenuButtonOn508 = createMenuStep("pressMenuButton");
export const StepSelectWifiFrom508Menu = createMenuStep("selectWifi");
export const StepSelectNetworkFrom508Menu = createMenuStep("selectNetwork");
export const StepStartAdHocModeOn508 = createMenuStep("startAdHocMode");
export const StepWaitFor508AdHocModeToStart = createMenuStep("waitForAdHocModeTemplate");

function createMenuStep(name: keyof typeof texts) {
  return ({ imageSrc }: { imageSrc: string }) => <MenuStep name={name} imageSrc={imageSrc} />;
}

interface MenuStepProps {
  name: keyof typeof texts;
  /** The address of the clip. */
  imageSrc: string;
}

function MenuStep({ name, imageSrc }: MenuStepProps) {
  const { [name]: instruction, thenContinue } = useTexts(texts);
  return (
    <WizardStepWrapper addButtonPadding>
      <p>{template(instruction, { ssid: SSID })}</p>
      <InstructionalVideo src={imageSrc} />
      <p>{thenContinue}</p>
    </WizardStepWrapper>
  );
}
