import { SignedOutPageFrame } from "orvela_mobile/components/PageFrame/SignedOutPageFrame";
import { watchForEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { LocationStateForRoute } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { Button } from "ov-components/Button";
import { Form } from "ov-components/Form";
import { SignInPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/SignInPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { useInFlightGuard } from "ov-components/utils/useInFlightGuard";
import { useState } from "react";
import { ForgotCredentialsButton } from "./ForgotCredentialsPage/ForgotCredentialsButton";

const NOTHING_TYPED = { username: "", password: "" };

/** The page that asks for the account's username and password again. The caller determines what follows. */
export function ReauthenticateUserPage(props: LocationStateForRoute<"/reauth">) {
  const { usernameLabel, passwordLabel, submit } = useTexts(texts);
  const { title, prompt, submitButtonText = submit, authenticationParams, onUserAuthenticated } = props;
  const [typed, setTyped] = useState(NOTHING_TYPED);
  const startOnce = useInFlightGuard();

  const authenticate = () =>
    startOnce(async () => {
      const isStillHere = rememberPlace();
      const isRunOver = watchForEndOfRun();
      try {
        await LocalSettings.authenticate(typed.username, typed.password, authenticationParams);
      } catch (message) {
        if (isRunOver()) return;
        Dispatch("SHOW_TOAST", message as string);
        setTyped(NOTHING_TYPED);
        return;
      }
      if (isStillHere()) onUserAuthenticated();
    });

  const fields = [
    { name: "username", type: "text", label: usernameLabel, autoComplete: "username" },
    { name: "password", type: "password", label: passwordLabel, autoComplete: "current-password" },
  ].map((field) => ({ ...field, value: typed[field.name as keyof typeof typed] }));

  return (
    <SignedOutPageFrame name="ReauthenticateUserPage" title={title} buttons={null}>
      <p style={{ marginTop: 0 }}>{prompt}</p>
      <Form
        fields={fields}
        onChange={(name, value) => setTyped((current) => ({ ...current, [name]: value }))}
        onSubmit={authenticate}
        onEnterPressed={authenticate}
      />
      <Button
        full
        theme="important"
        onTap={authenticate}
        style={{ margin: "1.25em 0 0.75em", padding: "0.75em" }}
      >
        {submitButtonText}
      </Button>
      <ForgotCredentialsButton />
    </SignedOutPageFrame>
  );
}
