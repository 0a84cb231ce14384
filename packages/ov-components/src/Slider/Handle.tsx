import type { AriaAttributes, AriaRole, ReactNode } from "react";

/** The handle's diameter in pixels. */
export const HANDLE_SIZE = 22;

interface HandleProps extends AriaAttributes {
  color: string;
  /** Whether the slider has its lowest value, which means "off". The handle is then hollow. */
  isMinimum: boolean;
  tooltip: ReactNode;
  role: AriaRole;
}

/**
 * The slider's handle, centred between the two bars. It has no width in the layout, so the bars fill the whole track.
 */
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
