import { useIsLargeAppLayout } from "ov-components/AppContainerBreakpointProvider";
import { useColors } from "ov-components/ColorsProvider";
import { NoStyleButton, type NoStyleButtonProps } from "ov-components/NoStyleButton";
import { simpleActiveBackgroundColor, useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { useLeftInset } from "ov-components/useLeftInset";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useMergedRefs } from "ov-components/utils/useMergedRefs";
import type { ReactNode } from "react";

const APP_BAR_HEIGHT = 52;
const APP_BAR_HEIGHT_LARGE = 76;
const APP_BAR_PADDING = Theme.Padding.CONTENT;
const APP_BAR_TITLE_SIZE = 17.1;
const APP_BAR_TITLE_SIZE_LARGE = 22.8;
const APP_BAR_TITLE_WEIGHT = 300;

const { SAFE_AREA_TOP, SAFE_AREA_RIGHT } = Theme.Padding;

interface AppBarProps {
  title?: ReactNode;
  /** The icon at the left of the title. Without an icon, some space is left there. */
  iconLeft?: ReactNode;
  iconRight?: ReactNode;
}

/** The coloured bar at the top of a page. It also covers the area of the phone's status bar. */
export function AppBar({ title, iconLeft, iconRight }: AppBarProps) {
  const colors = useColors();
  const isLarge = useIsLargeAppLayout();
  const height = isLarge ? APP_BAR_HEIGHT_LARGE : APP_BAR_HEIGHT;
  const leftInset = useLeftInset();
  const iconStyle = { ...styles.icon, color: colors.SECONDARY };

  return (
    <div
      data-component-name="AppBar"
      style={prefixStyles({
        ...styles.bar,
        height: `calc(${height}px + ${SAFE_AREA_TOP})`,
        marginLeft: `calc(-1 * ${leftInset})`,
        paddingLeft: leftInset,
        color: colors.PRIMARY_TEXT,
        backgroundColor: colors.PRIMARY,
        backgroundImage: `linear-gradient(35deg, ${colors.PRIMARY_GRADIENT_DARK}, ${colors.PRIMARY_GRADIENT_LIGHT})`,
      })}
    >
      {iconLeft ? <div style={iconStyle}>{iconLeft}</div> : <AppBarEmptyLeftIconPadding />}
      <div
        style={{
          ...styles.title,
          fontSize: isLarge ? APP_BAR_TITLE_SIZE_LARGE : APP_BAR_TITLE_SIZE,
          paddingLeft: iconLeft ? 0 : APP_BAR_PADDING,
          paddingRight: iconRight ? 0 : APP_BAR_PADDING,
        }}
      >
        {title}
      </div>
      {iconRight && <div style={iconStyle}>{iconRight}</div>}
    </div>
  );
}

interface AppBarIconWrapperProps extends NoStyleButtonProps {
  name?: string;
  holdActiveUntil?: () => Promise<unknown>;
}

/** An icon button of the app bar, with a round background while it is pressed. */
export function AppBarIconWrapper(props: AppBarIconWrapperProps) {
  const { name, children, onTap, innerRef, holdActiveUntil, ...attributes } = props;
  const isLarge = useIsLargeAppLayout();
  const { active, tapTargetRefHandler } = useTappable({ onTap, holdActiveUntil });

  return (
    <NoStyleButton
      {...attributes}
      data-component-prop-name={name}
      innerRef={useMergedRefs(innerRef, tapTargetRefHandler)}
      style={{ ...styles.iconButton, ...(isLarge && { fontSize: "1.25em" }) }}
    >
      <div style={{ ...styles.iconCircle, backgroundColor: simpleActiveBackgroundColor(active) }}>
        {children}
      </div>
    </NoStyleButton>
  );
}

/** Sets the size of a row of text buttons in the app bar. */
export function AppBarButtonWrapper({ children }: { children?: ReactNode }) {
  const fontSize = useIsLargeAppLayout() ? "1.0em" : ".7em";

  return <span style={{ fontSize, margin: `0 ${Theme.Padding.APP_BAR_BUTTON}px` }}>{children}</span>;
}

/** Some space at the left of the title, for an app bar without an icon there. */
export function AppBarEmptyLeftIconPadding() {
  return <span style={{ height: APP_BAR_HEIGHT, paddingRight: APP_BAR_PADDING }} />;
}

const styles = prefixStyles({
  bar: {
    ...Theme.Styles.flexLayout,
    boxSizing: "border-box",
    paddingTop: SAFE_AREA_TOP,
    marginRight: `calc(-1 * ${SAFE_AREA_RIGHT})`,
    paddingRight: SAFE_AREA_RIGHT,
    userSelect: "none",
    // Keeps the bar's colours in dark mode, which inverts all other colours.
    filter: Theme.TRUE_COLORS,
  },
  // Sets the size of the icons by the font size, since icons are measured in em.
  icon: { ...Theme.Styles.flexFixed, fontSize: 19 },
  title: {
    ...Theme.Styles.flexStretchEqual,
    ...Theme.Styles.textEllipsis,
    fontWeight: APP_BAR_TITLE_WEIGHT,
    lineHeight: "normal",
  },
  iconButton: { position: "relative", height: APP_BAR_HEIGHT, padding: `0 ${APP_BAR_PADDING / 2}px` },
  iconCircle: {
    ...Theme.Styles.flexLayout,
    justifyContent: "center",
    borderRadius: "50%",
    padding: APP_BAR_PADDING / 2,
    color: "white",
  },
});
