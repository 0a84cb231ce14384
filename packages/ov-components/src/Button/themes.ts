import type { ColorSet } from "ov-components/ColorsProvider";
import { ACTIVE_DARKEN_AMOUNT, simpleActiveBackgroundColor } from "ov-components/Tappable";
import { darken } from "ov-components/utils/colors";
import type { StylesObject } from "ov-components/utils/prefixStyles";

interface ButtonLook {
  button?: StylesObject;
  content?: StylesObject;
}

export type ButtonThemeLook = (colors: ColorSet, isPressed: boolean) => ButtonLook;

/** The names of the themes. The server uses the same names for the buttons of the questions that it asks the user. */
export type ButtonTheme = keyof typeof themes;

export const themes = {
  important: filled((colors) => colors.IMPORTANT),
  alert: filled((colors) => colors.RED),
  heat: filled((colors) => colors.HEAT),
  cool: filled((colors) => colors.NEW_COOL),
  accept: filled((colors) => colors.ACCEPT),
  reject: filled((colors) => colors.REJECT),
  reverse: (colors, isPressed) => ({
    button: {
      backgroundColor: pressedColor(colors.PRIMARY_TEXT, isPressed),
      color: pressedColor(colors.PRIMARY, isPressed),
    },
  }),

  ghost: outlined,
  outline: outlined,
  light: (colors, isPressed) => ({
    button: {
      backgroundColor: isPressed ? `rgba(255, 255, 255, ${ACTIVE_DARKEN_AMOUNT})` : "transparent",
      boxShadow: "inset 0 0 0 1px #ffffff",
      color: colors.PRIMARY_TEXT,
    },
  }),

  flat: transparent((colors) => colors.PRIMARY),
  minimal: transparent((colors) => colors.IMPORTANT),
  toolbar: transparent((colors) => colors.FOOTER_TEXT),
  link: (colors, isPressed) => ({
    button: {
      ...transparent(() => colors.ANCHOR)(colors, isPressed).button,
      textDecoration: "underline",
    },
  }),
  overlay: (colors, isPressed) => ({
    button: {
      ...transparent(() => "#ffffff")(colors, isPressed).button,
      fontSize: "0.8em",
      padding: "1.2em",
    },
  }),

  round: () => ({
    button: { width: "2em", height: "2em", borderRadius: "50%", padding: 0 },
    content: { fontSize: "2em", height: "100%" },
  }),
  floating: () => ({
    button: { boxShadow: "0 2px 6px rgba(0, 0, 0, 0.4)" },
  }),
} satisfies Record<string, ButtonThemeLook>;

/** Darkens the colour of a pressed button. A transparent button gets a grey background. */
export function pressedColor(color: string, isPressed: boolean): string {
  if (!isPressed) return color;
  return color === "transparent" ? simpleActiveBackgroundColor(true) : darken(color, ACTIVE_DARKEN_AMOUNT);
}

function filled(pickColor: (colors: ColorSet) => string): ButtonThemeLook {
  return (colors, isPressed) => ({
    button: { backgroundColor: pressedColor(pickColor(colors), isPressed) },
  });
}

function transparent(pickColor: (colors: ColorSet) => string): ButtonThemeLook {
  return (colors, isPressed) => ({
    button: {
      backgroundColor: simpleActiveBackgroundColor(isPressed),
      color: pressedColor(pickColor(colors), isPressed),
    },
  });
}

/**
 * Creates the look of a button with an outline. The outline is a `box-shadow`, since a border would make the button
 * higher than buttons without one.
 */
function outlined(colors: ColorSet, isPressed: boolean): ButtonLook {
  const { button } = transparent(() => colors.PRIMARY)(colors, isPressed);
  return { button: { ...button, boxShadow: `inset 0 0 0 1px ${colors.PRIMARY}` } };
}
