import { useColors } from "ov-components/ColorsProvider";
import { NumericUpDownPicker } from "ov-components/NumericUpDownPicker";
import type { SetpointKind } from "ov-components/Thermostat/setpoints";
import { SetpointLabel } from "./SetpointLabel";

interface SetpointPickerProps {
  kind: SetpointKind;
  label: string;
  value: number;
  onUp: () => void;
  onDown: () => void;
  upDisabled: boolean;
  downDisabled: boolean;
}

export function SetpointPicker({ kind, label, value, ...buttons }: SetpointPickerProps) {
  const { HEAT, COOL } = useColors();
  return (
    <NumericUpDownPicker {...buttons} style={{ color: kind === "heat" ? HEAT : COOL, height: "100%" }}>
      <SetpointLabel value={value} label={label} />
    </NumericUpDownPicker>
  );
}
