import type { AriaAttributes, AriaRole, ReactNode } from "react";

/** The diameter in pixels. */
export const HANDLE_SIZE = 22;

interface HandleProps extends AriaAttributes {
  color: string;
  /** Drawn hollow: the lowest value stands for off. */
  isMinimum: boolean;
  tooltip: ReactNode;
  role: AriaRole;
}

/** Stands on the line between the two bars and takes no room in their row. */
export function Handle({ color, isMinimum, tooltip, ...attributes }: HandleProps) {
  return (
    <div {...attributes} data-component-name="Handle" style={{ width: 0 }}>
      <div
        style={{
          position: "relative",
          boxSizing: "border-box",
          width: HANDLE_SIZE,
          height: HANDLE_SIZE,
          marginLeft: -HANDLE_SIZE / 2,
          borderRadius: "50%",
          border: `2px solid ${color}`,
          backgroundColor: isMinimum ? "white" : color,
        }}
      >
        {tooltip}
      </div>
    </div>
  );
}
