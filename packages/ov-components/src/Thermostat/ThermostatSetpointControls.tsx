import { useColors } from "ov-components/ColorsProvider";
import { addColon } from "ov-components/Locales/addColon";
import { ThermostatSetpointControls as texts } from "ov-components/Locales/sections/ov_components/ThermostatSetpointControls";
import { useTexts } from "ov-components/Locales/useTexts";
import { PrecisionSlider } from "ov-components/PrecisionSlider";
import { LIVE_REGION_ID, type SetpointControlsProps } from "./SetpointControlsProps";
import { isSet } from "./setpoints";

interface ThermostatSetpointControlsProps extends SetpointControlsProps {
  formatter?: (value: number) => string;
  onDragStart: () => void;
  onDragEnd: () => void;
  onDragAbort: () => void;
}

/** A slider for each of the thermostat's setpoints, with cool above heat. */
export function ThermostatSetpointControls(props: ThermostatSetpointControlsProps) {
  const { setpointHeat, setpointCool } = props;
  const { HEAT, COOL } = useColors();
  const { heatTo, coolTo } = useTexts(texts);
  const common = {
    unit: "°",
    hasOffState: false,
    step: props.setpointIncrement,
    formatter: props.formatter,
    valueStyle: props.valueStyle,
    onDragStart: props.onDragStart,
    onDragEnd: props.onDragEnd,
    onDragAbort: props.onDragAbort,
    onChangesStarted: props.onChangesStarted,
    onChangesEnded: props.onChangesEnd,
    changeBufferMs: props.changeBufferMs,
    "aria-controls": props.hasAriaControls ? LIVE_REGION_ID : undefined,
  };

  return (
    <div data-component-name="ThermostatSetpointControls">
      {isSet(setpointCool) && (
        <PrecisionSlider
          {...common}
          isCool
          label={addColon(coolTo)}
          value={setpointCool}
          min={props.setpointCoolMin}
          max={props.setpointCoolMax}
          onValue={props.onCoolValue}
          style={{ color: COOL }}
        />
      )}
      {isSet(setpointHeat) && (
        <PrecisionSlider
          {...common}
          isHeat
          label={addColon(heatTo)}
          value={setpointHeat}
          min={props.setpointHeatMin}
          max={props.setpointHeatMax}
          onValue={props.onHeatValue}
          style={{ color: HEAT, marginTop: "0.5em" }}
        />
      )}
    </div>
  );
}
