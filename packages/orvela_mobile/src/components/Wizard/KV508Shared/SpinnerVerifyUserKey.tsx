import { verifyConnectionKey } from "orvela_mobile/api/kv508";
import { SpinnerStep } from "orvela_mobile/components/Wizard/SpinnerStep";
import { KV508Shared as texts } from "ov-components/Locales/sections/orvela_mobile/Wizard/KV508Shared";

interface SpinnerVerifyUserKeyProps {
  userKey: string | null;
  showNextStep: () => void;
  showKeyError: () => void;
  showConnectionError: () => void;
}

export function SpinnerVerifyUserKey(props: SpinnerVerifyUserKeyProps) {
  const { userKey, showNextStep, showKeyError, showConnectionError } = props;
  return (
    <SpinnerStep
      message={texts.verifyingKey}
      run={() => verifyConnectionKey(userKey ?? "")}
      onSuccess={(isAccepted) => (isAccepted ? showNextStep() : showKeyError())}
      onFailure={showConnectionError}
    />
  );
}
