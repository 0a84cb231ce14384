import { SignedOutPageFrame } from "orvela_mobile/components/PageFrame/SignedOutPageFrame";
import { loadStepByCode } from "orvela_mobile/components/ServerStep/loadServerStep";
import { ServerStepForm } from "orvela_mobile/components/ServerStep/ServerStepForm";
import { ServerStepLoader } from "orvela_mobile/components/ServerStep/ServerStepLoader";
import { openSignedOutPage } from "orvela_mobile/flux_like/action_handlers/user";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { ResetPasswordPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ResetPasswordPage";
import { useTexts } from "ov-components/Locales/useTexts";

/** The page on which the user sets a new password. It is opened by a link in an e-mail. */
export function ResetPasswordPage() {
  const { title, loading, instructions, resetPassword, success } = useTexts(texts);
  const code = useStore("resetPasswordCode");

  return (
    <ServerStepLoader
      loadingMessage={loading}
      load={() => loadStepByCode("/mobile/accounts/vantor_reset_password", "resetPasswordCode")}
    >
      {(schema) => (
        <SignedOutPageFrame name="ResetPasswordPage" title={title} iconLeft={null} buttons={null}>
          <p style={{ marginTop: 0 }}>{instructions}</p>
          <ServerStepForm
            schema={schema}
            submitButtonText={resetPassword}
            initialChanges={{ code }}
            onNext={({ result }) => openSignedOutPage("/welcome", result.message || success)}
          />
        </SignedOutPageFrame>
      )}
    </ServerStepLoader>
  );
}
