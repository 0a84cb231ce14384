import { ButtonGroup } from "ov-components/ButtonGroup";
import type { ReactNode } from "react";

/** Shows the buttons of a control side by side. */
export function DeviceControlButtonGroup({ children }: { children: ReactNode }) {
  return (
    <div style={{ fontSize: "0.8em", width: "100%" }}>
      <ButtonGroup>{children}</ButtonGroup>
    </div>
  );
}
