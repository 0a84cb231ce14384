import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { listenToPath, Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { LocalSettings } from "orvela_mobile/models/local_settings";

/** The commercial edition has no news dialog. */
Dispatch.on("SHOW_NEWS", () => setValueAtPath("newsDialogOpen", !Environment.isCommercial()));

Dispatch.on("SHOW_NEWS_FROM_STARTUP", () => {
  const { session, appState } = Store;
  if (session && appState && session.hasUnreadNews() && LocalSettings.getShowNews()) Dispatch("SHOW_NEWS");
});

/** Whether the news dialog may open. It must wait until the app is unlocked, since it would cover the app lock. */
const canOpen = () => Store.newsDialogOpen && Store.appState?.userAuthenticated;

const openNewsOnceUnlocked = () => {
  if (!Environment.isCommercial() && canOpen()) openNewsDialog();
};
listenToPath("newsDialogOpen", openNewsOnceUnlocked);
listenToPath("appState.userAuthenticated", openNewsOnceUnlocked);

async function openNewsDialog() {
  const close = () => setValueAtPath("newsDialogOpen", false);
  const { showNewsDialog } = await import("orvela_mobile/components/Dialogs/NewsDialog");
  const { session } = Store;
  // Checks again whether the dialog may open, since the user may have logged out while its code was loading.
  if (session && canOpen()) showNewsDialog({ collection: session.get("news"), onCloseDialog: close });
}
