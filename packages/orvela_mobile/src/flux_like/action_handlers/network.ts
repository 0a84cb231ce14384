import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { isWifiSetupOpen } from "orvela_mobile/flux_like/isWifiSetupOpen";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { http } from "orvela_mobile/http/client";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { tellEventStream } from "orvela_mobile/tellEventStream";
import { getTexts } from "ov-components/Locales/getTexts";
import { flux_like as texts } from "ov-components/Locales/sections/orvela_mobile/utils/flux_like";
import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { pollSoon } from "./polling";
import { populateAfterFailure } from "./populateAfterFailure";

/** Whether the server may know something else than the screen says, since a change or its answer was lost. */
let hasLostChange = false;

const pollingSoon = createRestartableTimer(pollSoon);

http.addHooks({
  failure(request) {
    if (request.options.quiet) return;
    // Somebody else has deleted what the screen still shows. Whoever asked for it hears of that before the poll begins.
    if (request.status === 404) pollingSoon.start(0);
    if (!request.isLost()) return;
    hasLostChange ||= request.isChange;
    // The next ping may be ten seconds off: too long for somebody whose tap has just failed.
    Dispatch("CHECK_NETWORK_STATUS");
  },
});

Dispatch.on("NETWORK_CONNECTION_UP", () => {
  const mayBeOutdated = hasLostChange || Store.isNetworkConnected === false;
  hasLostChange = false;
  setValueAtPath("isNetworkConnected", true);
  tellEventStream((stream) => stream.checkForReconnect());
  populateAfterFailure();
  if (mayBeOutdated) pollSoon();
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
  // The answer to what somebody has tapped may come when the phone is locked again.
  for (const { errorMessage } of errors) Dispatch("SHOW_TOAST", errorMessage, true);
});
