import { type ButtonTheme, type ButtonThemeLook, pressedColor, themes } from "ov-components/Button/themes";
import { useColors } from "ov-components/ColorsProvider";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { Children, type ComponentPropsWithoutRef, type ReactNode } from "react";

export type { ButtonTheme };

interface ButtonProps extends Omit<ComponentPropsWithoutRef<"button">, "style"> {
  /**
   * One or more themes, which set the button's colours and shape. Later themes override earlier ones. Unknown names
   * are ignored.
   */
  theme?: ButtonTheme | ButtonTheme[];
  onTap?: () => void;
  /** Whether the button is as wide as its container. */
  full?: boolean;
  style?: StylesObject;
  buttonContentStyle?: StylesObject;
  /** Whether the button always looks pressed. */
  forceActiveStyling?: boolean;
  needsTrustedTap?: boolean;
}

/** A button with a theme. Without `onTap` it is only decoration. */
export function Button(props: ButtonProps) {
  const {
    children,
    theme = [],
    onTap,
    disabled = false,
    full = false,
    style = {},
    buttonContentStyle,
    forceActiveStyling = false,
    needsTrustedTap = false,
    type,
    ...attributes
  } = props;
  const colors = useColors();
  const { active, tapTargetRefHandler } = useTappable({ onTap, needsTrustedTap, noDelay: true });
  const isPressed = active || forceActiveStyling;
  const looks = [theme].flat().map((name) => findTheme(name)?.(colors, isPressed));

  const buttonStyle = prefixStyles({
    ...styles.button,
    color: colors.PRIMARY_TEXT,
    ...(full && styles.full),
    ...(disabled && styles.disabled),
    ...style,
    backgroundColor: pressedColor(style.backgroundColor ?? colors.PRIMARY, isPressed),
    ...Object.assign({}, ...looks.map((look) => look?.button)),
  });
  const contentStyle = prefixStyles({
    ...styles.content,
    ...Object.assign({}, ...looks.map((look) => look?.content)),
    ...buttonContentStyle,
  });
  const content = <div style={contentStyle}>{isText(children) ? <Label>{children}</Label> : children}</div>;

  if (!onTap) {
    return (
      <div
        {...(attributes as ComponentPropsWithoutRef<"div">)}
        data-component-name="Button"
        style={buttonStyle}
      >
        {content}
      </div>
    );
  }
  return (
    <NoStyleButton
      {...attributes}
      innerRef={tapTargetRefHandler}
      type={type}
      disabled={disabled}
      data-component-name="Button"
      style={buttonStyle}
    >
      {content}
    </NoStyleButton>
  );
}

/** Gives the button's text an element of its own, since text directly in a flex row wouldn't wrap. */
function Label({ children }: { children: ReactNode }) {
  return <span style={styles.label}>{children}</span>;
}

function isText(children: ReactNode) {
  return Children.toArray(children).every((child) => typeof child === "string" || typeof child === "number");
}

function findTheme(name: ButtonTheme): ButtonThemeLook | undefined {
  return Object.hasOwn(themes, name) ? themes[name] : undefined;
}

const styles = prefixStyles({
  button: {
    ...Theme.Styles.textEllipsis,
    display: "inline-block",
    maxWidth: "100%",
    textAlign: "center",
    borderRadius: Theme.Button.RADIUS,
    padding: "0.5em",
    lineHeight: "1em",
    userSelect: "none",
  },
  full: { display: "block", width: "100%", marginBottom: "0.2em" },
  disabled: { opacity: 0.25, pointerEvents: "none" },
  content: { ...Theme.Styles.flexLayout, justifyContent: "center" },
  // The negative margin makes up for the line height, so that a single line of text doesn't make the button higher.
  label: {
    minWidth: 0,
    margin: "-0.1em 0",
    lineHeight: "1.2em",
    whiteSpace: "normal",
    overflowWrap: "break-word",
    hyphens: "auto",
  },
});
