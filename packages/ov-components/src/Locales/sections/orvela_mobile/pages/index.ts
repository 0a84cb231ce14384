// One line for each section, a file of its own beside this one.
export { BuildingDashboardPage } from "./BuildingDashboardPage";
export { ErrorPage } from "./ErrorPage";
export { EventsPage } from "./EventsPage";
export { ForgotCredentialsPage } from "./ForgotCredentialsPage";
export { GroupDetailsPage } from "./GroupDetailsPage";
export { HomePage } from "./HomePage";
export { InternetRequiredPage } from "./InternetRequiredPage";
export { NotFoundPage } from "./NotFoundPage";
export { SignInPage } from "./SignInPage";
export { WelcomePage } from "./WelcomePage";
