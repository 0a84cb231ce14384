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

/**
 * Whether a request to change something, or the reply to it, was lost. The screen may then differ from the server's
 * data.
 */
let hasLostChange = false;

/**
 * The shortest time between two polls that a 404 has caused, in milliseconds. Such a poll can cause the same 404 again,
 * if the server lists something that it doesn't find.
 */
const PAUSE_AFTER_404 = 10_000;
let polledAt = Number.NEGATIVE_INFINITY;

const pollingSoon = createRestartableTimer(() => {
  polledAt = performance.now();
  pollSoon();
});

http.addHooks({
  failure(request) {
    if (request.options.quiet) return;
    // Polls soon after a 404, since the screen shows something that another user has deleted. The timer lets the
    // caller handle the failure before the poll begins.
    if (request.status === 404) {
      pollingSoon.start(Math.max(polledAt + PAUSE_AFTER_404 - performance.now(), 0));
    }
    if (!request.isLost()) return;
    hasLostChange ||= request.isChange;
    // Checks the connection at once, since the next regular check may be ten seconds away.
    Dispatch("CHECK_NETWORK_STATUS");
  },
});

Dispatch.on("APP_LOG_OUT", () => {
  pollingSoon.cancel();
  polledAt = Number.NEGATIVE_INFINITY;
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
  // Shows no errors while offline, since the user already knows why requests fail.
  if (!Array.isArray(errors) || Store.isNetworkConnected === false) return;
  // `true` delays the toast until the app is unlocked.
  for (const { errorMessage } of errors) Dispatch("SHOW_TOAST", errorMessage, true);
});
