// One line for each section, a file of its own beside this one.
export { ConfirmationDialog } from "./ConfirmationDialog";
export { PaginationDialog } from "./PaginationDialog";
