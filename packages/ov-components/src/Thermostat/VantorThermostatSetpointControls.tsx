import { addColon } from "ov-components/Locales/addColon";
import { VantorThermostatSetpointControls as texts } from "ov-components/Locales/sections/ov_components/ThermostatSetpointControls";
import { useTexts } from "ov-components/Locales/useTexts";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { VantorNumericUpDownPicker } from "ov-components/VantorNumericUpDownPicker";
import { LIVE_REGION_ID, type SetpointControlsProps } from "./SetpointControlsProps";
import { isSet } from "./setpoints";

interface VantorThermostatSetpointControlsProps extends SetpointControlsProps {
  /** A label which says whether the setpoints apply to occupied or unoccupied times. */
  occuLabel?: string;
  occuLabelStyle?: StylesObject;
}

/** The commercial edition's controls for the heat and cool setpoints, side by side. */
export function VantorThermostatSetpointControls(props: VantorThermostatSetpointControlsProps) {
  const { heatTo, coolTo } = useTexts(texts);
  const common = {
    unit: "°",
    step: props.setpointIncrement,
    valueStyle: props.valueStyle,
    onChangesStarted: props.onChangesStarted,
    onChangesEnded: props.onChangesEnd,
    changeBufferMs: props.changeBufferMs,
    "aria-controls": props.hasAriaControls ? LIVE_REGION_ID : undefined,
  };

  return (
    <div data-component-name="VantorThermostatSetpointControls" style={styles.controls}>
      <div style={props.occuLabelStyle}>{props.occuLabel}</div>
      <div style={styles.row}>
        <VantorNumericUpDownPicker
          {...common}
          isHeat
          label={addColon(heatTo)}
          value={isSet(props.setpointHeat) ? props.setpointHeat : undefined}
          min={props.setpointHeatMin}
          max={props.setpointHeatMax}
          onValue={props.onHeatValue}
        />
        <VantorNumericUpDownPicker
          {...common}
          isCool
          label={addColon(coolTo)}
          value={isSet(props.setpointCool) ? props.setpointCool : undefined}
          min={props.setpointCoolMin}
          max={props.setpointCoolMax}
          onValue={props.onCoolValue}
        />
      </div>
    </div>
  );
}

const styles = prefixStyles({
  controls: { textAlign: "center" },
  row: { display: "flex", justifyContent: "space-evenly" },
});
