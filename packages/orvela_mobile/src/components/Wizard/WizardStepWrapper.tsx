import { ScrollableArea } from "orvela_mobile/components/Scrollable/ScrollableArea";
import type { ReactNode } from "react";

interface WizardStepWrapperProps {
  children: ReactNode;
  /** Lets the last line scroll clear of the footer's buttons. */
  addButtonPadding?: boolean;
}

/** The body of a step: a narrow column that scrolls. */
export function WizardStepWrapper({ children, addButtonPadding = false }: WizardStepWrapperProps) {
  return (
    <ScrollableArea>
      <div style={{ maxWidth: 500, margin: "0 auto", padding: "0.75em" }}>{children}</div>
      {addButtonPadding && <div style={{ height: "3em" }} />}
    </ScrollableArea>
  );
}
