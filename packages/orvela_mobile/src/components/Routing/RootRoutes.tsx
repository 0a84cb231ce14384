import { chooseStartPage } from "./chooseStartPage";
import { Redirect } from "./Redirect";
import { defineRoute } from "./route";
import { signedOutRoutes } from "./routeTable";
import { SignedInArea } from "./SignedInArea";
import { SwitchWith404 } from "./SwitchWith404";

const routes = [
  defineRoute({ path: "/", render: () => <Redirect chooseTarget={chooseStartPage} /> }),
  defineRoute({ path: "/app", isPrefix: true, render: () => <SignedInArea /> }),
  ...signedOutRoutes,
];

/** The top-level routes: signed-out pages, the app lock, and one route for all signed-in pages. */
export function RootRoutes() {
  return <SwitchWith404 routes={routes} />;
}
