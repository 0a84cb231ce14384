import { useColors } from "ov-components/ColorsProvider";
import { NumericUpDownPicker } from "ov-components/NumericUpDownPicker";
import type { SetpointKind } from "ov-components/Thermostat/setpoints";

interface SetpointPickerProps {
  kind: SetpointKind;
  value: number;
  onUp: () => void;
  onDown: () => void;
  upDisabled: boolean;
  downDisabled: boolean;
}

export function SetpointPicker({ kind, value, ...buttons }: SetpointPickerProps) {
  const { HEAT, COOL } = useColors();
  return (
    <NumericUpDownPicker
      {...buttons}
      style={{ color: kind === "heat" ? HEAT : COOL, height: "100%" }}
      childWrapperStyle={{ fontSize: 28 }}
    >
      {`${value}°`}
    </NumericUpDownPicker>
  );
}
