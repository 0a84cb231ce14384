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

/** The app lock: a PIN or, where the user chose so, a fingerprint. */
export function ValidatePinEntryPage() {
  const words = useTexts(texts);
  const isLockedOut = useStore("isAuthAttemptLockedOut");
  const pad = useRef<PinEntryHandle>(null);

  // Once for each visit, and once a lock-out is over. After a refusal the pad is the way on: a broken sensor would
  // else use up all attempts at once.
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

  /** Whoever was let in by a code has no password to show. A new one takes the place of the account, which rests until then. */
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
