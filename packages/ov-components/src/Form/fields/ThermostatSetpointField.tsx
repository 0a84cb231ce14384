import { Theme } from "ov-components/Theme";
import { ThermostatSetpoints } from "ov-components/Thermostat/ThermostatSetpoints";
import { useLayoutEffect } from "react";

interface Setpoints {
  heat: number;
  cool: number;
}

interface ThermostatSetpointFieldProps {
  /** The setpoints. After a factory reset a thermostat has none, and the field starts with the lowest possible ones. */
  value?: { heat?: number | null; cool?: number | null } | null;
  min_heat_setpoint: number;
  max_heat_setpoint: number;
  min_cool_setpoint: number;
  max_cool_setpoint: number;
  /** The smallest allowed difference between the heat and cool setpoints, in degrees. */
  delta: number;
  step: number;
  onChange?: (setpoints: Setpoints, isDefault?: true) => void;
}

/** A field for a thermostat's heat and cool setpoints. */
export function ThermostatSetpointField(props: ThermostatSetpointFieldProps) {
  const { value, min_heat_setpoint, min_cool_setpoint, onChange } = props;
  const heat = value?.heat || min_heat_setpoint;
  const cool = value?.cool || min_cool_setpoint;

  // biome-ignore lint/correctness/useExhaustiveDependencies: adds missing setpoints only to the initial value
  useLayoutEffect(() => {
    if (value?.heat == null || value?.cool == null) onChange?.({ heat, cool }, true);
  }, []);

  return (
    <div data-component-name="ThermostatSetpointField" style={{ padding: Theme.Padding.CONTENT }}>
      <ThermostatSetpoints
        setpointHeat={heat}
        setpointCool={cool}
        setpointHeatMin={min_heat_setpoint}
        setpointHeatMax={props.max_heat_setpoint}
        setpointCoolMin={min_cool_setpoint}
        setpointCoolMax={props.max_cool_setpoint}
        setpointDelta={props.delta}
        setpointIncrement={props.step}
        changeBufferMs={0}
        onChangesEnded={({ setpointHeat, setpointCool }) =>
          onChange?.({ heat: setpointHeat ?? heat, cool: setpointCool ?? cool })
        }
      />
    </div>
  );
}
