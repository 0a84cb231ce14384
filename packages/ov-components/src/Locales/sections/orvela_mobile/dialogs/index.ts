// One line for each section, a file of its own beside this one.

export { applyToThermostats } from "./applyToThermostats";
export { ConfirmationDialog } from "./ConfirmationDialog";
export { InternetRequiredDialog } from "./InternetRequiredDialog";
export { PaginationDialog } from "./PaginationDialog";
export { VantorDevicesGroupsDialog } from "./VantorDevicesGroupsDialog";
