import { IconBase, type IconProps } from "ov-components/IconBase";
import type { ComponentType, ReactNode, SVGProps } from "react";

export type Icon<Props = IconProps> = ComponentType<Props>;

interface Options {
  /** The `viewBox` of the icon's SVG element. */
  frame?: string;
  /** The value of the attribute `data-component-name`. By default the icon's name. */
  marker?: string;
}

/**
 * Defines an icon. Its drawing is computed when the icon is first shown and then reused, so that unused icons cost
 * nothing and React skips drawings that haven't changed.
 */
// @__NO_SIDE_EFFECTS__
export function icon(
  name: string,
  draw: () => ReactNode,
  { frame = "0 0 54 54", marker = name }: Options = {},
): Icon {
  let drawing: ReactNode;
  return (props) => {
    drawing ??= draw();
    return (
      <IconBase viewBox={frame} {...props} data-component-name={marker}>
        {drawing}
      </IconBase>
    );
  };
}

/** A path drawn as lines in the current colour. */
export const outline = (path: string, attributes?: SVGProps<SVGPathElement>) => (
  <path fill="none" stroke="currentColor" strokeWidth="2" strokeMiterlimit="10" {...attributes} d={path} />
);

/** A path drawn as lines with round ends in the current colour. */
export const roundOutline = (path: string, attributes?: SVGProps<SVGPathElement>) =>
  outline(path, { strokeLinecap: "round", ...attributes });

/** A shape filled with the current colour. */
export const solid = (path: string) => <path d={path} />;
