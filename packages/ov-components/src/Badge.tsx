import { useColors } from "ov-components/ColorsProvider";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

/** A small circle at the top right corner of its parent, which needs a CSS `position`. */
export function Badge({ children, style }: { children?: ReactNode; style?: StylesObject }) {
  const colors = useColors();

  return (
    <div
      aria-hidden
      style={{
        position: "absolute",
        top: -5,
        right: -5,
        zIndex: 1,
        width: "2em",
        lineHeight: "2em",
        borderRadius: "50%",
        textAlign: "center",
        color: colors.PRIMARY_TEXT,
        backgroundColor: colors.TEXT_SECONDARY,
        ...style,
      }}
    >
      {children}
    </div>
  );
}
