import { useColors } from "ov-components/ColorsProvider";
import { IconRemoveSign } from "ov-components/Icons";
import type { ReactNode } from "react";
import { WizardStepWrapper } from "./WizardStepWrapper";

/** A step that tells of a failure. Back leads to where it can be tried again. */
export function WizardErrorStep({ children }: { children: ReactNode }) {
  const { RED } = useColors();
  return (
    <WizardStepWrapper>
      <div style={{ fontSize: "5em", textAlign: "center", color: RED }}>
        <IconRemoveSign />
      </div>
      {children}
    </WizardStepWrapper>
  );
}
