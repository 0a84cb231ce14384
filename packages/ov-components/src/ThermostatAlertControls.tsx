import { addColon } from "ov-components/Locales/addColon";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { DumbVantorNumericUpDownPicker } from "ov-components/VantorNumericUpDownPicker/DumbVantorNumericUpDownPicker";

/** The lowest and the highest value that users can choose for each alert temperature. */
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
  /** The labels of the limits, such as "Alert sent when temperature is above". */
  language: { alertHigh: string; alertLow: string };
  onHighValue: (value: number) => void;
  onLowValue: (value: number) => void;
}

/** Controls for the temperatures above and below which an alert is sent. */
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
  // Gives the values of both limits the same width, so that their buttons are aligned.
  value: { width: "2.5em" },
});
