import type { TextsIn } from "ov-components/Locales/getTexts";
import type { ThermostatArrowControls } from "ov-components/Locales/sections/ov_components/ThermostatArrowControls";
import { template } from "ov-components/Locales/template";
import { isSet, type SetpointPair } from "./setpoints";

/** The text for screen readers, such as "Heat setpoint: 68°. Cool setpoint: 76°." */
export function describeSetpoints(
  { setpointHeat, setpointCool }: SetpointPair,
  { heatSetpoint, coolSetpoint }: TextsIn<typeof ThermostatArrowControls>,
): string {
  return [
    isSet(setpointHeat) && template(heatSetpoint, { value: `${setpointHeat}°` }),
    isSet(setpointCool) && template(coolSetpoint, { value: `${setpointCool}°` }),
  ]
    .filter(Boolean)
    .join(" ");
}
