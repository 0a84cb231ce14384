import { SignedOutPageFrame } from "orvela_mobile/components/PageFrame/SignedOutPageFrame";
import { Button } from "ov-components/Button";
import { useColors } from "ov-components/ColorsProvider";
import { IconCheckSign } from "ov-components/Icons";
import { SignUpComplete as texts } from "ov-components/Locales/sections/orvela_mobile/pages/SignUpComplete";
import { useTexts } from "ov-components/Locales/useTexts";

/** The step of the sign-up that confirms that the account was created. The survey follows next. */
export function SignUpComplete({ onNext }: { onNext: () => void }) {
  const words = useTexts(texts);
  const { ACCEPT } = useColors();
  return (
    <SignedOutPageFrame name="SignUpComplete" title={words.title} buttons={null} isPlain>
      <div style={{ fontSize: "5em", textAlign: "center" }}>
        <IconCheckSign color={ACCEPT} />
      </div>
      <p>{words.createdMessage}</p>
      <Button full theme="important" onTap={onNext} style={{ padding: "0.75em" }}>
        {words.continue}
      </Button>
    </SignedOutPageFrame>
  );
}
