import { FooterBar } from "orvela_mobile/components/FooterBar";
import { Button } from "ov-components/Button";
import { WizardFooter as texts } from "ov-components/Locales/sections/orvela_mobile/EnrollmentWizard/WizardFooter";
import { useTexts } from "ov-components/Locales/useTexts";

/** The callbacks of the buttons by the names of their texts, from left to right. */
export type WizardButtons = { [Name in keyof typeof texts]?: () => void };

/** The buttons at the bottom of a step. */
export function WizardFooter({ buttons }: { buttons: WizardButtons }) {
  const labels = useTexts(texts);
  return (
    <FooterBar style={{ textAlign: "right", padding: "0 1em 1em 0" }}>
      {(Object.keys(buttons) as (keyof WizardButtons)[]).map((name) => (
        <Button key={name} theme="important" onTap={buttons[name]} style={{ marginLeft: "0.5em" }}>
          {labels[name]}
        </Button>
      ))}
    </FooterBar>
  );
}
