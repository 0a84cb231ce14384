import { useColors } from "ov-components/ColorsProvider";
import { IconRemoveSign } from "ov-components/Icons";
import type { Text } from "ov-components/Locales/Text";
import type { ReactNode } from "react";
import { Paragraphs } from "./TextStep";
import { WizardStepWrapper } from "./WizardStepWrapper";

interface WizardErrorStepProps {
  texts: readonly Text[];
  children?: ReactNode;
}

/** A step that shows an error. The back button leads to the step where the user can try again. */
export function WizardErrorStep({ texts, children }: WizardErrorStepProps) {
  const { RED } = useColors();
  return (
    <WizardStepWrapper addButtonPadding>
      <div style={{ fontSize: "5em", textAlign: "center", color: RED }}>
        <IconRemoveSign />
      </div>
      <Paragraphs texts={texts} />
      {children}
    </WizardStepWrapper>
  );
}
