// One line for each section, a file of its own beside this one.

export { DeviceDetailsToolbar } from "./DeviceDetailsToolbar";
export { FilterItem } from "./FilterItem";
