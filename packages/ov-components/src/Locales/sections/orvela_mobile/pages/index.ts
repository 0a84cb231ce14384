// One line for each section, a file of its own beside this one.
export { ErrorPage } from "./ErrorPage";
export { EventsPage } from "./EventsPage";
export { InternetRequiredPage } from "./InternetRequiredPage";
export { NotFoundPage } from "./NotFoundPage";
