import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { batchViewUpdates, clearHistoryAndPush } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import type { FingerprintResult } from "orvela_mobile/platforms/types";
import { updateLockout } from "./lockout";

/** Only one prompt at a time: the lock screen asks at each of its draws. */
let request: "idle" | "checking" | "prompting" = "idle";

Dispatch.on("VALIDATE_FINGERPRINT", async () => {
  if (request !== "idle" || LocalSettings.isAuthAttemptLockedOut()) return;
  request = "checking";
  const isAvailable = await PlatformInterface.isFingerprintAuthAvailable().catch(() => false);
  if (!isAvailable) {
    request = "idle";
    return;
  }
  request = "prompting";
  // A host that can't show the prompt must not be asked again and again: that counts as cancelled.
  const cancelled = { success: false, wasIntentionallyCancelled: true };
  const result = await PlatformInterface.authenticateWithFingerprint().catch(() => cancelled);
  request = "idle";
  // A log-out may have closed the prompt.
  if (LocalSettings.isActivated()) handleResult(result);
});

Dispatch.on("CANCEL_FINGERPRINT", () => {
  if (request === "prompting") PlatformInterface.cancelFingerprintAuthentication();
});

function handleResult({ success, wasIntentionallyCancelled }: FingerprintResult) {
  if (success) {
    LocalSettings.clearFailedAuthAttempts();
    PlatformInterface.sendGoogleAnalyticsEvent("login", "fingerprint_auth", "success");
    batchViewUpdates(() => {
      setValueAtPath("appState.userAuthenticated", true);
      clearHistoryAndPush("/app");
    });
  } else if (wasIntentionallyCancelled) {
    setValueAtPath("userCancelledFingerprint", true);
  } else {
    LocalSettings.recordFailedAuthAttempt();
    PlatformInterface.sendGoogleAnalyticsEvent("login", "fingerprint_auth", "error");
    updateLockout();
  }
}
