// One line for each section, a file of its own beside this one.

export { ThermostatDetailControls } from "./ThermostatDetailControls";
export { ThermostatModesControl } from "./ThermostatModesControl";
