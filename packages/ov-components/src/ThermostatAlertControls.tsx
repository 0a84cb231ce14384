import { addColon } from "ov-components/Locales/addColon";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { DumbVantorNumericUpDownPicker } from "ov-components/VantorNumericUpDownPicker/DumbVantorNumericUpDownPicker";

/** How far each limit can be set. */
export interface AlertLimitRanges {
  alertHighMin: number;
  alertHighMax: number;
  alertLowMin: number;
  alertLowMax: number;
}

interface ThermostatAlertControlsProps extends AlertLimitRanges {
  alertHighValue: number;
  alertLowValue: number;
  setpointIncrement: number;
  unit: string;
  /** What each limit stands for: "Alert sent when temperature is above". */
  language: { alertHigh: string; alertLow: string };
  onHighValue: (value: number) => void;
  onLowValue: (value: number) => void;
}

/** Two limits that move step by step. A step that would leave the range can't be taken. */
export function ThermostatAlertControls(props: ThermostatAlertControlsProps) {
  const { alertHighValue, alertLowValue, setpointIncrement, unit, language } = props;
  const common = {
    step: setpointIncrement,
    unit,
    isSidePicker: true,
    style: styles.picker,
    valueStyle: styles.value,
  };

  return (
    <div data-component-name="ThermostatAlertControls" style={styles.limits}>
      <div style={styles.label}>{addColon(language.alertHigh)}</div>
      <DumbVantorNumericUpDownPicker
        {...common}
        isHeat
        value={alertHighValue}
        min={props.alertHighMin}
        max={props.alertHighMax}
        onUp={() => props.onHighValue(alertHighValue + setpointIncrement)}
        onDown={() => props.onHighValue(alertHighValue - setpointIncrement)}
      />
      <div style={styles.label}>{addColon(language.alertLow)}</div>
      <DumbVantorNumericUpDownPicker
        {...common}
        isCool
        value={alertLowValue}
        min={props.alertLowMin}
        max={props.alertLowMax}
        onUp={() => props.onLowValue(alertLowValue + setpointIncrement)}
        onDown={() => props.onLowValue(alertLowValue - setpointIncrement)}
      />
    </div>
  );
}

const styles = prefixStyles({
  limits: { textAlign: "center" },
  label: { marginTop: "1em", textWrap: "balance" },
  picker: {
    display: "flex",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: "1em",
  },
  // Keeps the buttons of both limits below each other.
  value: { width: "2.5em" },
});
