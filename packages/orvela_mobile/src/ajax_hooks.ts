/**
 * Hooks for all requests to the server, except for those with the option `direct`. They add the credentials, abort the
 * request at a log-out, and log the user out if the server no longer accepts the phone.
 */
import { getTexts } from "ov-components/Locales/getTexts";
import { ajax_hooks as texts } from "ov-components/Locales/sections/orvela_mobile/utils/ajax_hooks";
import { stopAtEndOfRun } from "./endRun";
import { Dispatch } from "./flux_like/dispatch";
import { Store } from "./flux_like/store";
import { http } from "./http/client";
import { getRefusal } from "./http/getRefusal";
import type { RequestHandle } from "./http/request";
import { LocalSettings } from "./models/local_settings";
import { PlatformInterface } from "./platform";

/**
 * Recognises the server's message that it no longer accepts this phone, by "mobile", "device", "not" and "valid" in
 * this order. The lookaheads prevent slow backtracking in long texts.
 */
const INVALID_DEVICE = /^((?!mobile).)*mobile((?!device).)*device((?!not).)*not((?!valid).)*valid/im;
/**
 * How many characters of a server's error message are checked. The message that it no longer accepts this phone is
 * shorter.
 */
const LONGEST_REFUSAL = 200;

const forgetAtEndOfRun = new WeakMap<RequestHandle, () => void>();
let isInstalled = false;

export function init() {
  if (isInstalled) return;
  isInstalled = true;
  http.addHooks({
    beforeSend(request) {
      request.setHeader("Accept", "application/json");
      // Refuses redirects, since browsers would also send the credentials to the address of the redirect.
      if (isOnConfiguredHost(request.url)) request.redirect = "error";
      const { "X-AppVersion": version, ...credentials } = getCredentialHeaders(request.url);
      if (version) request.setHeader("X-AppVersion", version);
      // Adds the phone's credentials, unless the account is paused or the request has its own credentials, as at the
      // end of a sign-up.
      if (!Store.appState?.isAccountPaused && !request.headers.has("X-ApiKey")) {
        for (const [name, value] of Object.entries(credentials)) request.setHeader(name, value);
      }
      forgetAtEndOfRun.set(
        request,
        stopAtEndOfRun(() => request.abort()),
      );
    },
    failure(request) {
      // Shows no message here if a request that changes something has timed out. The model that sent the request
      // shows a more exact message, since the device may have received the change.
      const isTold = !request.isChange && !request.options.quiet;
      if (request.statusText === "timeout" && isTold) {
        // Prevents the model that made the request from showing a second message.
        request.serverErrors = [];
        Dispatch("NETWORK_REQUEST_TIMEOUT");
      }
      if (isPhoneRefused(request)) {
        // Prevents the model that made the request from showing the server's message too.
        request.serverErrors = [];
        const message = getTexts(texts).reauthenticationToast;
        Dispatch("APP_LOG_OUT", { failedAuthentication: true });
        // Shows the toast only after the log-out, since the log-out removes all toasts.
        Dispatch("SHOW_TOAST", message);
      }
    },
    complete(request) {
      forgetAtEndOfRun.get(request)?.();
    },
  });
}

/** The headers that identify the phone and the app. Empty for any other address than the configured server's. */
export function getCredentialHeaders(url: string): Record<string, string> {
  if (!isOnConfiguredHost(url)) return {};
  const headers = {
    "X-AppVersion": PlatformInterface.getAppInfo().app_version,
    "X-MobileId": LocalSettings.getMobileId(),
    "X-ApiKey": LocalSettings.getApiKey(),
  };
  return Object.fromEntries(
    Object.entries(headers)
      .filter((header): header is [string, string] => !!header[1])
      // Replaces characters that a header can't contain. They would make the request fail with an error that may quote
      // the phone's key.
      .map(([name, value]) => [name, value.replace(/[^ -\xff]/g, "?")]),
  );
}

function isOnConfiguredHost(url: string): boolean {
  const host = LocalSettings.getHost();
  return url.startsWith(host) && /^([/?#]|$)/.test(url.slice(host.length));
}

/** Whether the configured server has refused the current credentials of this phone. */
function isPhoneRefused({ url, headers, responseJSON }: RequestHandle): boolean {
  return (
    LocalSettings.isActivated() &&
    headers.get("X-ApiKey") === getCredentialHeaders(url)["X-ApiKey"] &&
    INVALID_DEVICE.test(getRefusal(responseJSON)?.slice(0, LONGEST_REFUSAL) ?? "")
  );
}
