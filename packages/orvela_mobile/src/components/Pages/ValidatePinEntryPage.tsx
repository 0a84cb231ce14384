import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { SignedOutPageFrame } from "orvela_mobile/components/PageFrame/SignedOutPageFrame";
import { brandBackground } from "orvela_mobile/components/PageFrame/signedOutBackground";
import {
  type PinEntryHandle,
  VantorPinEntryWrapper,
} from "orvela_mobile/components/PinEntry/VantorPinEntryWrapper";
import { openSignedOutPage } from "orvela_mobile/flux_like/action_handlers/user";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import { AUTH_LOCKOUT_MINUTES, AUTH_TYPES, LocalSettings } from "orvela_mobile/models/local_settings";
import { ValidatePinEntryPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ValidatePinEntryPage";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { useEffect, useRef } from "react";

/** The app lock, which asks for the PIN or a fingerprint. */
export function ValidatePinEntryPage() {
  const words = useTexts(texts);
  const isLockedOut = useStore("isAuthAttemptLockedOut");
  const pad = useRef<PinEntryHandle>(null);

  // Asks for the fingerprint when the page opens, and when the user may try again after too many wrong attempts.
  // Doesn't ask again after each failure, since a broken sensor would use up all attempts at once.
  useEffect(() => {
    const wantsFingerprint = LocalSettings.getCurrentAuth() === AUTH_TYPES.FINGERPRINT;
    if (wantsFingerprint && !isLockedOut && !Store.userCancelledFingerprint) Dispatch("VALIDATE_FINGERPRINT");
  }, [isLockedOut]);

  function validate(pin: string) {
    pad.current?.reset();
    Dispatch("VALIDATE_PIN", pin);
  }

  function openPinReset() {
    if (LocalSettings.isEnabledByAuthPin()) return askForNewCode();
    history.push("/reauth", {
      title: words.forgotPinTitle,
      prompt: words.forgotPinPrompt,
      submitButtonText: words.resetPin,
      onUserAuthenticated() {
        Dispatch("SHOW_TOAST", words.chooseNewPin);
        Dispatch("PIN_RESET");
      },
    });
  }

  /**
   * Handles a forgotten PIN of a user who signed in with an activation code and therefore has no password. Such users
   * need a new activation code.
   */
  function askForNewCode() {
    showConfirmationDialog({
      message: words.newCodeNeeded,
      confirmButtonText: words.logIn,
      onConfirm() {
        openSignedOutPage("/welcome");
        history.push("/signin");
      },
    });
  }

  return (
    <SignedOutPageFrame
      name="ValidatePinEntryPage"
      title={words.title}
      buttons={null}
      backgroundImageStyles={brandBackground}
    >
      <VantorPinEntryWrapper
        ref={pad}
        prompt={
          isLockedOut ? template(words.pinEntryDisabled, { minutes: AUTH_LOCKOUT_MINUTES }) : words.enterPin
        }
        length={LocalSettings.pinLength()}
        password
        disabled={isLockedOut}
        onDone={validate}
        showForgotPin
        onForgotPin={openPinReset}
      />
    </SignedOutPageFrame>
  );
}
