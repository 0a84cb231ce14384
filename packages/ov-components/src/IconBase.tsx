import { type ColorSet, withColorsProvider } from "ov-components/ColorsProvider";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import type { Ref, SVGProps } from "react";

export interface IconProps extends Omit<SVGProps<SVGSVGElement>, "color" | "ref" | "style"> {
  /**
   * The server's names for the states of the device that the icon shows, such as "alert". Some states determine the
   * icon's colour.
   */
  modifiers?: readonly string[];
  color?: string;
  size?: number | string;
  style?: StylesObject;
  innerRef?: Ref<SVGSVGElement>;
}

const MODIFIER_COLORS = new Map<string, "RED" | "WARNING">([
  ["alert", "RED"],
  ["insecure", "RED"],
  ["disconnected", "RED"],
  ["emergency", "RED"],
  ["warning", "WARNING"],
]);

const BASE_STYLE: StylesObject = { verticalAlign: "middle" };

function stateStyle(modifiers: readonly string[], colors: ColorSet): StylesObject {
  const role = modifiers.flatMap((modifier) => MODIFIER_COLORS.get(modifier) ?? []).at(-1);
  return role ? { ...BASE_STYLE, color: colors[role] } : BASE_STYLE;
}

/**
 * The SVG element of every icon. By default, an icon is as large as the surrounding text. Its colour depends on
 * `modifiers`.
 */
export const IconBase = withColorsProvider(function IconBase({
  modifiers = [],
  color,
  size,
  style,
  innerRef,
  colors,
  ...attributes
}: IconProps & { colors: ColorSet }) {
  const ownStyle = stateStyle(modifiers, colors);
  const elementStyle = style || color ? { ...ownStyle, ...(color && { color }), ...style } : ownStyle;
  return (
    <svg
      fill="currentColor"
      preserveAspectRatio="xMidYMid meet"
      height={elementStyle.height ?? (size || "1em")}
      width={elementStyle.width ?? (size || "1em")}
      {...attributes}
      ref={innerRef}
      style={elementStyle}
    />
  );
});
