// One line for each section, a file of its own beside this one.
export { FilterItem } from "./FilterItem";
