import { ScrollableArea } from "orvela_mobile/components/Scrollable/ScrollableArea";
import type { ReactNode } from "react";

interface WizardStepWrapperProps {
  children: ReactNode;
  /** Adds space at the end, so that the footer's buttons don't cover the last line. */
  addButtonPadding?: boolean;
}

/** The body of a step, a narrow scrolling column. */
export function WizardStepWrapper({ children, addButtonPadding = false }: WizardStepWrapperProps) {
  return (
    <ScrollableArea>
      <div style={{ maxWidth: 500, margin: "0 auto", padding: "0.75em" }}>{children}</div>
      {addButtonPadding && <div style={{ height: "3em" }} />}
    </ScrollableArea>
  );
}
