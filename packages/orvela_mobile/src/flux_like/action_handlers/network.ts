import { EventStream } from "orvela_mobile/event_stream";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { isWifiSetupOpen } from "orvela_mobile/flux_like/isWifiSetupOpen";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { getTexts } from "ov-components/Locales/getTexts";
import { flux_like as texts } from "ov-components/Locales/sections/orvela_mobile/utils/flux_like";
import { populateAfterFailure } from "./populateAfterFailure";

Dispatch.on("NETWORK_CONNECTION_UP", () => {
  setValueAtPath("isNetworkConnected", true);
  EventStream.checkForReconnect();
  populateAfterFailure();
});

Dispatch.on("NETWORK_CONNECTION_DOWN", () => setValueAtPath("isNetworkConnected", false));

Dispatch.on("NETWORK_REQUEST_TIMEOUT", () => {
  if (isWifiSetupOpen()) return;
  Dispatch("SHOW_TOAST", getTexts(texts).network.requestTimedOut);
});

Dispatch.on("PUBLISH_SETTINGS_TO_SERVER", () => LocalSettings.publish());

Dispatch.on("SERVERSIDE_ERROR_OCCURRED", (errors) => {
  // The user knows that the server can't be reached; a toast for each request would say it again.
  if (!Array.isArray(errors) || Store.isNetworkConnected === false) return;
  for (const { errorMessage } of errors) Dispatch("SHOW_TOAST", errorMessage);
});
