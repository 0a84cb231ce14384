import { Environment } from "orvela_mobile/environment";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { PlatformInterface } from "orvela_mobile/platform";
import { SignUpChallengePage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/SignUpChallengePage";
import { useTexts } from "ov-components/Locales/useTexts";
import { SignUpSchemaPage, type SignUpSchemaPageProps } from "./SignUpSchemaPage";

type SignUpChallengePageProps = Omit<SignUpSchemaPageProps, "submitButtonText" | "initialChanges">;

/**
 * The last step before the account is created. It contains the terms of use, and a question that proves that the user
 * is a person.
 */
export function SignUpChallengePage(props: SignUpChallengePageProps) {
  const words = useTexts(texts);
  const code = useStore("transferAccountCode");
  return (
    <SignUpSchemaPage
      {...props}
      submitButtonText={words.continue}
      initialChanges={{
        scratch_id: props.schema.get("scratch_id"),
        is_commercial: Environment.isCommercial(),
        device_uuid: PlatformInterface.deviceUUID,
        code: code ?? null,
      }}
    />
  );
}
