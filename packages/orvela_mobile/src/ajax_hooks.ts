/** What every request of the app has in common: credentials, its end at log-out, and reports of failures. */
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

/** Each part ends at the first word that it looks for, so that no text is read twice. */
const INVALID_DEVICE = /^((?!mobile).)*mobile((?!device).)*device((?!not).)*not((?!valid).)*valid/im;
/** A refusal is a sentence. A page full of text is something else. */
const LONGEST_REFUSAL = 200;

const forgetAtEndOfRun = new WeakMap<RequestHandle, () => void>();
let isInstalled = false;

export function init() {
  if (isInstalled) return;
  isInstalled = true;
  http.addHooks({
    beforeSend(request) {
      request.setHeader("Accept", "application/json");
      // Browsers take the credentials along to wherever a server sends them.
      if (isOnConfiguredHost(request.url)) request.redirect = "error";
      const { "X-AppVersion": version, ...credentials } = getCredentialHeaders(request.url);
      if (version) request.setHeader("X-AppVersion", version);
      // Nobody asks for an account that rests, and a sign-up names the one that it has just created.
      if (!Store.appState?.isAccountResting && !request.headers.has("X-ApiKey")) {
        for (const [name, value] of Object.entries(credentials)) request.setHeader(name, value);
      }
      forgetAtEndOfRun.set(
        request,
        stopAtEndOfRun(() => request.abort()),
      );
    },
    failure(request) {
      // Whoever has sent a change tells what is known of it: the device may have done it.
      const isTold = !request.isChange && !request.options.quiet;
      if (request.statusText === "timeout" && isTold) Dispatch("NETWORK_REQUEST_TIMEOUT");
      if (isPhoneRefused(request)) {
        // The resource that asked would say the same in the server's words.
        request.serverErrors = [];
        const message = getTexts(texts).reauthenticationToast;
        Dispatch("APP_LOG_OUT", { failedAuthentication: true });
        // Last, since a log-out takes away all messages.
        Dispatch("SHOW_TOAST", message);
      }
    },
    complete(request) {
      forgetAtEndOfRun.get(request)?.();
    },
  });
}

/** Who asks. Only the configured server may learn it: nothing for any other address. */
export function getCredentialHeaders(url: string): Record<string, string> {
  if (!isOnConfiguredHost(url)) return {};
  const headers = {
    // The host may call its version what it likes, but a header with a letter beyond Latin-1 stops the request.
    "X-AppVersion": PlatformInterface.getAppInfo().app_version?.replace(/[^ -\xff]/g, "?"),
    "X-MobileId": LocalSettings.getMobileId(),
    "X-ApiKey": LocalSettings.getApiKey(),
  };
  return Object.fromEntries(
    Object.entries(headers).filter((header): header is [string, string] => !!header[1]),
  );
}

function isOnConfiguredHost(url: string): boolean {
  const host = LocalSettings.getHost();
  return url.startsWith(host) && /^([/?#]|$)/.test(url.slice(host.length));
}

/** Whether the configured server no longer knows this phone, by the credentials that it still has. */
function isPhoneRefused({ url, headers, responseJSON }: RequestHandle): boolean {
  return (
    isOnConfiguredHost(url) &&
    LocalSettings.isActivated() &&
    headers.get("X-ApiKey") === LocalSettings.getApiKey() &&
    INVALID_DEVICE.test(getRefusal(responseJSON)?.slice(0, LONGEST_REFUSAL) ?? "")
  );
}
