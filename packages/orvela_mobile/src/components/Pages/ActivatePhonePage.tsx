import { useInternetRequired } from "orvela_mobile/components/Dialogs/useInternetRequired";
import { SignedOutPageFrame } from "orvela_mobile/components/PageFrame/SignedOutPageFrame";
import {
  type PinEntryHandle,
  VantorPinEntryWrapper,
} from "orvela_mobile/components/PinEntry/VantorPinEntryWrapper";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import { batchViewUpdates } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { getRefusal } from "orvela_mobile/http/getRefusal";
import { sendForOutcome } from "orvela_mobile/http/sendForOutcome";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { ActivatePhonePage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ActivatePhonePage";
import { useTexts } from "ov-components/Locales/useTexts";
import { useRef } from "react";
import { answerDeveloperCode } from "./answerDeveloperCode";
import { readCredentials } from "./readCredentials";

interface ActivationReply {
  success?: boolean;
  result?: unknown;
}

/** The page on which a phone is signed in with an activation code. */
export function ActivatePhonePage() {
  const { title, enter12DigitCode, activating, networkError } = useTexts(texts);
  const { requireInternet, internetRequiredDialog } = useInternetRequired({ saysSoWhenOpened: true });
  const pad = useRef<PinEntryHandle>(null);
  const runOnce = useRunOnce();

  function activate(code: string) {
    if (!requireInternet()) return;
    runOnce(async () => {
      const isStillHere = rememberPlace();
      const reply = await requestActivation(code);
      // Ignores the reply if another page was opened in the meantime, for example by a link in an e-mail.
      if (!isStillHere()) return;
      const admission = reply?.success === true && readCredentials(reply.result);
      if (admission) {
        batchViewUpdates(() => {
          Dispatch("APP_LOG_IN", ...admission);
          // Stores that an activation code was used. Must come after the sign-in, which deletes the values of a
          // previous account.
          LocalSettings.setEnabledByAuthPin(true);
        });
      } else {
        pad.current?.reset();
        Dispatch("SHOW_TOAST", getRefusal(reply) ?? networkError);
      }
    }, activating);
  }

  return (
    <SignedOutPageFrame name="ActivatePhonePage" title={title} buttons={null}>
      <VantorPinEntryWrapper
        ref={pad}
        prompt={enter12DigitCode}
        length={12}
        onDone={activate}
        onChangeValue={answerDeveloperCode}
        showEULA
      />
      {internetRequiredDialog}
    </SignedOutPageFrame>
  );
}

const requestActivation = (code: string) =>
  sendForOutcome<ActivationReply>({
    url: `${LocalSettings.getHost()}/mobile/activate`,
    method: "POST",
    direct: true,
    contentType: "application/json",
    data: JSON.stringify({ activation_code: code, device_uuid: PlatformInterface.deviceUUID }),
  });
