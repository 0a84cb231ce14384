import { SignedOutPageFrame } from "orvela_mobile/components/PageFrame/SignedOutPageFrame";
import { openSignedOutPage } from "orvela_mobile/flux_like/action_handlers/user";
import { useRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import { VALIDATION_PATTERNS } from "orvela_mobile/framework/validatable";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { usePageState } from "orvela_mobile/history/usePageState";
import { ForgotCredentialsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ForgotCredentialsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { CredentialRecoveryForm } from "./CredentialRecoveryForm";
import { CredentialsRequestedDialog } from "./CredentialsRequestedDialog";
import { type RecoveryResult, requestRecovery } from "./requestRecovery";

/** The value that the user has entered as username or as e-mail address. Typing in one field empties the other. */
interface Entry {
  of: "username" | "email";
  value: string;
  error?: string;
}

/** The page for users who have forgotten their username or password. The service sends them an e-mail. */
export function ForgotCredentialsPage() {
  const words = useTexts(texts.index);
  const [entry, setEntry] = usePageState<Entry>("entry", () => ({ of: "username", value: "" }));
  const [requested, setRequested] = usePageState<RecoveryResult | undefined>("requested", () => undefined);
  const runOnce = useRunOnce();

  function submit(of: Entry["of"]) {
    const value = entry.of === of ? entry.value : "";
    const error = of === "username" ? findUsernameError(value) : findEmailError(value);
    if (error) return setEntry({ of, value, error });

    runOnce(async () => {
      const isStillHere = rememberPlace();
      const { result, error = words.networkError } = await requestRecovery(of, value);
      if (!isStillHere()) return;
      if (result) setRequested(result);
      else setEntry({ of, value, error });
    });
  }

  const findUsernameError = (username: string) => (username ? undefined : words.usernameRequiredError);

  function findEmailError(email: string) {
    if (!email) return words.emailRequiredError;
    return VALIDATION_PATTERNS.email.test(email) ? undefined : words.emailInvalidError;
  }

  const getForm = (of: Entry["of"]) => ({
    value: entry.of === of ? entry.value : "",
    error: entry.of === of ? entry.error : undefined,
    onChange: (value: string) => setEntry({ of, value }),
    onSubmit: () => submit(of),
  });

  return (
    <SignedOutPageFrame name="ForgotCredentialsPage" title={words.title} buttons={null}>
      <CredentialRecoveryForm
        {...getForm("username")}
        type="text"
        callToAction={words.usernameCallToAction}
        label={words.usernameLabel}
        buttonText={words.resetPasswordButton}
      />
      <CredentialRecoveryForm
        {...getForm("email")}
        type="email"
        callToAction={words.passwordCallToAction}
        label={words.emailLabel}
        buttonText={words.recoverUsernameButton}
      />
      <CredentialsRequestedDialog
        open={requested !== undefined}
        requestedEmail={requested?.requested_email}
        providedCredential={requested?.provided_credential}
        support={requested?.support}
        onDismiss={() => openSignedOutPage("/welcome")}
      />
    </SignedOutPageFrame>
  );
}
