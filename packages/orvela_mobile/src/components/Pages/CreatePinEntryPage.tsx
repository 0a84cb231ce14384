import { SignedOutPageFrame } from "orvela_mobile/components/PageFrame/SignedOutPageFrame";
import {
  type PinEntryHandle,
  VantorPinEntryWrapper,
} from "orvela_mobile/components/PinEntry/VantorPinEntryWrapper";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { CreatePinEntryPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/CreatePinEntryPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { useRef, useState } from "react";

const PIN_LENGTHS = [4, 6, 8, 10] as const;

interface CreatePinEntryPageProps {
  /** Whether the PIN replaces an earlier one. */
  isPinReset?: boolean;
}

/** The page on which the PIN of the app lock is set. It has to be entered twice. */
export function CreatePinEntryPage({ isPinReset = false }: CreatePinEntryPageProps) {
  const { title, choosePin, repeatPin, pinsDiffer, pinSavedSuccessfully } = useTexts(texts);
  const [length, setLength] = useState<number>(PIN_LENGTHS[0]);
  const [firstPin, setFirstPin] = useState<string>();
  const pad = useRef<PinEntryHandle>(null);

  function takePin(pin: string) {
    pad.current?.reset();
    if (firstPin === undefined) {
      setFirstPin(pin);
    } else if (pin !== firstPin) {
      setFirstPin(undefined);
      Dispatch("SHOW_TOAST", pinsDiffer);
    } else {
      Dispatch("SAVE_NEW_PIN", pin);
      if (isPinReset) Dispatch("SHOW_TOAST", pinSavedSuccessfully);
    }
  }

  return (
    <SignedOutPageFrame name="CreatePinEntryPage" title={title} buttons={null}>
      <VantorPinEntryWrapper
        ref={pad}
        prompt={firstPin === undefined ? choosePin : repeatPin}
        length={length}
        password
        onDone={takePin}
        canChangeLength={firstPin === undefined}
        lengthChoices={PIN_LENGTHS}
        onNewLengthRequested={setLength}
      />
    </SignedOutPageFrame>
  );
}
