import { type ColorSet, useColors } from "ov-components/ColorsProvider";
import type { NumericUpDownPickerProps as RowProps } from "ov-components/NumericUpDownPicker";
import { RoundStepButton } from "ov-components/NumericUpDownPicker/RoundStepButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

export interface NumericUpDownPickerProps extends RowProps {
  label?: ReactNode;
  isHeat?: boolean;
  isCool?: boolean;
}

/** A number with a button above and one below, in the colour of heating or cooling. */
export function NumericUpDownPicker(props: NumericUpDownPickerProps) {
  const color = getColor(useColors(), props);
  const controls = props["aria-controls"];
  return (
    <div data-component-name="NumericUpDownPicker" style={{ ...styles.column, ...props.style }}>
      <RoundStepButton
        direction="up"
        onTap={props.onUp}
        disabled={props.upDisabled}
        iconStyle={{ color, ...props.upButtonStyle }}
        aria-controls={controls}
      />
      {props.label && <div style={styles.label}>{props.label}</div>}
      {props.children && (
        <div style={{ ...styles.value, color, ...props.childWrapperStyle }}>{props.children}</div>
      )}
      <RoundStepButton
        direction="down"
        onTap={props.onDown}
        disabled={props.downDisabled}
        iconStyle={{ color, ...props.downButtonStyle }}
        aria-controls={controls}
      />
    </div>
  );
}

function getColor({ HEAT, COOL }: ColorSet, { isHeat, isCool }: NumericUpDownPickerProps) {
  if (isHeat) return HEAT;
  return isCool ? COOL : "black";
}

const styles = prefixStyles({
  column: {
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 4,
  },
  label: { fontSize: 16, textAlign: "center", userSelect: "none" },
  value: { fontSize: 35, textAlign: "center", userSelect: "none" },
});
