import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import type { FingerprintResult } from "orvela_mobile/platforms/types";
import { isLockedOut, updateLockout } from "./lockout";
import { unlock } from "./unlock";

/** The current request for a fingerprint. Results of earlier requests are ignored. */
let request: { isPrompting: boolean } | undefined;

Dispatch.on("VALIDATE_FINGERPRINT", async () => {
  if (request || isLockedOut()) return;
  const ownRequest = { isPrompting: false };
  request = ownRequest;
  const isAvailable = await PlatformInterface.isFingerprintAuthAvailable().catch(() => false);
  if (request !== ownRequest) return;
  if (!isAvailable) {
    request = undefined;
    return;
  }
  ownRequest.isPrompting = true;
  // The result if the native host can't show the prompt. It counts as cancelled by the user, so that the app doesn't
  // request the prompt again and again.
  const cancelled = { success: false, wasIntentionallyCancelled: true };
  const result = await PlatformInterface.authenticateWithFingerprint().catch(() => cancelled);
  if (request !== ownRequest) return;
  request = undefined;
  handleResult(result);
});

/** Forgets the request for a fingerprint at once, since the native app may never report the end of the prompt. */
Dispatch.on("CANCEL_FINGERPRINT", () => {
  const isPrompting = request?.isPrompting;
  request = undefined;
  if (isPrompting) PlatformInterface.cancelFingerprintAuthentication();
});

/** Only `success: true` opens the app lock, since native hosts may send results in unexpected forms. */
function handleResult(result: Partial<FingerprintResult> | null) {
  if (result?.success === true) {
    unlock();
    PlatformInterface.sendGoogleAnalyticsEvent("login", "fingerprint_auth", "success");
  } else if (result?.wasIntentionallyCancelled) {
    setValueAtPath("userCancelledFingerprint", true);
  } else {
    LocalSettings.recordFailedAuthAttempt();
    updateLockout();
    PlatformInterface.sendGoogleAnalyticsEvent("login", "fingerprint_auth", "error");
  }
}
