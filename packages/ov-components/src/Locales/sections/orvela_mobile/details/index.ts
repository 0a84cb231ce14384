// One line for each section, a file of its own beside this one.
export { VantorThermostatHeader } from "./VantorThermostatHeader";
