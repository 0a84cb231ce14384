import { Theme } from "ov-components/Theme";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import { Children, cloneElement, isValidElement, type ReactNode } from "react";

const DIVIDER = "1px solid rgba(0, 0, 0, 0.15)";

/** Joins buttons into one bar of equal parts. */
export function ButtonGroup({ children }: { children?: ReactNode }) {
  const buttons = Children.toArray(children).filter((child) =>
    isValidElement<{ style?: StylesObject }>(child),
  );

  return (
    <div data-component-name="ButtonGroup" style={{ ...Theme.Styles.flexLayout, width: "100%" }}>
      {buttons.map((button, index) => {
        const { style } = button.props;
        const place = { isFirst: index === 0, isLast: index === buttons.length - 1 };
        return cloneElement(button, {
          style: { ...style, ...Theme.Styles.flexStretchEqual, ...joinToNeighbours(style, place) },
        });
      })}
    </div>
  );
}

function joinToNeighbours(
  style: StylesObject | undefined,
  { isFirst, isLast }: { isFirst: boolean; isLast: boolean },
): StylesObject | undefined {
  if (isFirst && isLast) return undefined;
  const ownRadius = style?.borderRadius ?? Theme.Button.RADIUS;
  const radius = typeof ownRadius === "number" ? `${ownRadius}px` : ownRadius;
  if (isFirst) return { borderRadius: `${radius} 0 0 ${radius}`, borderRight: DIVIDER };
  if (isLast) return { borderRadius: `0 ${radius} ${radius} 0`, borderLeft: DIVIDER };
  return { borderRadius: 0, borderLeft: DIVIDER, borderRight: DIVIDER };
}
