import { SignedOutPageFrame } from "orvela_mobile/components/PageFrame/SignedOutPageFrame";
import { loadServerStep } from "orvela_mobile/components/ServerStep/loadServerStep";
import { ServerStepForm } from "orvela_mobile/components/ServerStep/ServerStepForm";
import { ServerStepLoader } from "orvela_mobile/components/ServerStep/ServerStepLoader";
import { SignUpSurveyPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/SignUpSurveyPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { getAccountHeaders, type NewAccount } from "./newAccount";

interface SignUpSurveyPageProps extends NewAccount {
  onNext: () => void;
  /** Called instead of `onNext` if the survey was the last step of the sign-up. */
  onDone: () => void;
}

export function SignUpSurveyPage({ onNext, onDone, ...account }: SignUpSurveyPageProps) {
  const { title, loading, submit } = useTexts(texts);
  const headers = getAccountHeaders(account);
  return (
    <ServerStepLoader
      loadingMessage={loading}
      load={() => loadServerStep("/mobile/accounts/signup_survey", { headers })}
    >
      {(schema) => (
        <SignedOutPageFrame name="SignUpSurveyPage" title={title} buttons={null} isPlain>
          <ServerStepForm
            schema={schema}
            headers={headers}
            submitButtonText={submit}
            onNext={({ result }) => (result.setup_step === "done" ? onDone() : onNext())}
          />
        </SignedOutPageFrame>
      )}
    </ServerStepLoader>
  );
}
