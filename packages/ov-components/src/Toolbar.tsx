import { useColors } from "ov-components/ColorsProvider";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { Theme } from "ov-components/Theme";
import { useLeftInset } from "ov-components/useLeftInset";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

const { SAFE_AREA_RIGHT, SAFE_AREA_BOTTOM } = Theme.Padding;

/** The bar with buttons at the bottom of a page. */
export function Toolbar({ children }: { children?: ReactNode }) {
  const colors = useColors();
  const leftInset = useLeftInset();
  const gradient = `linear-gradient(35deg, ${colors.PRIMARY_GRADIENT_DARK}, ${colors.PRIMARY_GRADIENT_LIGHT})`;

  return (
    <div
      data-component-section="child-wrapper"
      style={prefixStyles({
        ...styles.bar,
        marginLeft: `calc(-1 * ${leftInset})`,
        paddingLeft: leftInset,
        color: colors.FOOTER_TEXT,
        backgroundColor: colors.FOOTER_BACKGROUND,
        backgroundImage: colors.colorSetName === "orvela" ? gradient : "none",
      })}
    >
      {children}
    </div>
  );
}

interface ToolbarItemProps {
  icon?: ReactNode;
  label?: ReactNode;
  onTap?: () => void;
  /** Ignores taps, but doesn't change the look of the item. The caller has to change the icon. */
  disabled?: boolean;
  /** The item's name for screen readers. Needed for an item without a label. */
  "aria-label"?: string;
}

export function ToolbarItem({ icon, label, onTap, disabled, "aria-label": ariaLabel }: ToolbarItemProps) {
  const { colorSetName } = useColors();
  const fontWeight = colorSetName === "orvela" ? 300 : undefined;

  return (
    <NoStyleButton
      data-component-name="ToolbarItem"
      aria-label={ariaLabel}
      disabled={disabled}
      onTap={disabled ? undefined : onTap}
      style={styles.item}
    >
      <div style={styles.itemContent}>
        {icon}
        <div style={{ ...styles.label, fontWeight }}>{label}</div>
      </div>
    </NoStyleButton>
  );
}

const styles = prefixStyles({
  bar: {
    display: "flex",
    flexDirection: "row",
    boxSizing: "border-box",
    fontSize: "1.25em",
    height: `calc(2.6em + ${SAFE_AREA_BOTTOM})`,
    paddingBottom: SAFE_AREA_BOTTOM,
    marginRight: `calc(-1 * ${SAFE_AREA_RIGHT})`,
    paddingRight: SAFE_AREA_RIGHT,
  },
  // Gives items with longer labels more space, so that all labels fit on small phones.
  item: { ...Theme.Styles.flexStretch, minWidth: 0, padding: "0 0.1em" },
  itemContent: {
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "center",
    height: "100%",
  },
  label: { ...Theme.Styles.textEllipsis, maxWidth: "100%", fontSize: "min(0.65em, 3.4vw)" },
});
