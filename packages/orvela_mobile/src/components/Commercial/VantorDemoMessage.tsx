import { Store } from "orvela_mobile/flux_like/store";
import { LateModule, useLateModule } from "ov-components/utils/useLateModule";

const dialog = new LateModule(() => import("./VantorDemoDialog"));

/** Loads the greeting of the demo in advance. */
export const preloadDemoMessage = () => dialog.load();

/** The greeting that is shown when the demo is first opened. */
export function VantorDemoMessage() {
  return Store.appState?.inDemoMode && <LateDialog />;
}

function LateDialog() {
  const VantorDemoDialog = useLateModule(dialog)?.VantorDemoDialog;
  return VantorDemoDialog && <VantorDemoDialog />;
}
