// One line for each section, a file of its own beside this one.
export { ThermostatDetailsHeader } from "./ThermostatDetailsHeader";
export { ThermostatSetpointControls, VantorThermostatSetpointControls } from "./ThermostatSetpointControls";
export { ThermostatSetpoints } from "./ThermostatSetpoints";
export { ThermostatStatusPane } from "./ThermostatStatusPane";
export { TileControl } from "./TileControl";
