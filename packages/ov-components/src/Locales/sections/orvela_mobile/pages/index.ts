// One line for each section, a file of its own beside this one.
export { ErrorPage } from "./ErrorPage";
export { InternetRequiredPage } from "./InternetRequiredPage";
export { NotFoundPage } from "./NotFoundPage";
