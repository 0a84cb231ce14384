import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { LocalSettings } from "orvela_mobile/models/local_settings";

/** The commercial edition has no news dialog. */
Dispatch.on("SHOW_NEWS", () => setValueAtPath("newsDialogOpen", !Environment.isCommercial()));

Dispatch.on("SHOW_NEWS_FROM_STARTUP", () => {
  const { session, appState } = Store;
  if (session && appState && session.hasUnreadNews() && LocalSettings.getShowNews()) Dispatch("SHOW_NEWS");
});
