import { useColors } from "ov-components/ColorsProvider";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import type { ComponentPropsWithoutRef, ReactNode } from "react";

interface ThemedRadioProps extends Omit<ComponentPropsWithoutRef<"input">, "color" | "style" | "type"> {
  /** The style of the area that can be tapped, which is larger than the radio button's circle. */
  style?: StylesObject;
  /** The label beside the radio button's circle. Without a label, set `aria-label`. */
  children?: ReactNode;
}

/** A radio button. The parent has to change `checked` after a click. */
export function ThemedRadio({ style, disabled, checked, children, ...attributes }: ThemedRadioProps) {
  const colors = useColors();
  const color = disabled ? colors.TEXT_DISABLED : colors.PRIMARY;

  return (
    <label style={{ ...styles.area, ...(children != null && styles.row), ...style }}>
      <input
        {...attributes}
        type="radio"
        readOnly
        disabled={disabled}
        checked={checked}
        style={{
          ...styles.circle,
          borderColor: color,
          backgroundImage: checked ? `radial-gradient(${color} 50%, transparent 56%)` : "none",
        }}
      />
      {children}
    </label>
  );
}

const styles = prefixStyles({
  area: { display: "inline-flex", alignItems: "center", justifyContent: "center", padding: "0.25em" },
  row: { display: "flex", justifyContent: "flex-start", gap: "0.75em", userSelect: "none" },
  circle: {
    appearance: "none",
    flex: "0 0 auto",
    width: 20,
    height: 20,
    margin: 0,
    borderWidth: 2,
    borderStyle: "solid",
    borderRadius: "50%",
    // Leaves a gap between the radio button's dot and its border.
    backgroundClip: "content-box",
    padding: 1,
  },
});
