import { useInternetRequired } from "orvela_mobile/components/Dialogs/useInternetRequired";
import { SignedOutPageFrame } from "orvela_mobile/components/PageFrame/SignedOutPageFrame";
import {
  SchemaFieldsFormManager,
  type SubmitHandlerArgument,
} from "orvela_mobile/components/SchemaFieldsFormManager";
import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import { history } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { Schema } from "orvela_mobile/models/schema";
import { PlatformInterface } from "orvela_mobile/platform";
import { Button } from "ov-components/Button";
import { getTexts } from "ov-components/Locales/getTexts";
import { SignInPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/SignInPage";
import { template } from "ov-components/Locales/template";
import { useTexts } from "ov-components/Locales/useTexts";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";
import { ForgotCredentialsButton } from "./ForgotCredentialsPage/ForgotCredentialsButton";
import { readCredentials } from "./readCredentials";

/** The sign-in with username and password. The server returns credentials for this phone. */
export function SignInPage() {
  const words = useTexts(texts);
  const [schema] = useState(createSchema);
  const { requireInternet, internetRequiredDialog } = useInternetRequired({ saysSoWhenOpened: true });
  const runOnce = useRunOnce();

  function submit({ validateBeforeSubmit, getFieldValues }: SubmitHandlerArgument) {
    if (!requireInternet()) return;
    if (validateBeforeSubmit().hasErrors) return;
    runOnce(() => signIn(schema, getFieldValues()));
  }

  function openActivation() {
    PlatformInterface.hideSoftKeyboard();
    history.push("/signin/activate-phone");
  }

  return (
    <SignedOutPageFrame name="SignInPage" title={words.title}>
      <SchemaFieldsFormManager schema={schema} onSubmitRequested={submit}>
        {({ schemaFieldsForm, ...form }) => (
          <>
            {schemaFieldsForm}
            <Button full theme="important" onTap={() => submit(form)} style={styles.submit}>
              {words.submit}
            </Button>
          </>
        )}
      </SchemaFieldsFormManager>
      <Button full theme="minimal" onTap={openActivation} style={styles.button}>
        {words.pin}
      </Button>
      <ForgotCredentialsButton onClickWithoutNetwork={requireInternet} />
      {!LocalSettings.isPointedToProductionHost() && (
        <div style={styles.host}>{template(words.pointedToTemplate, { host: LocalSettings.getHost() })}</div>
      )}
      {internetRequiredDialog}
    </SignedOutPageFrame>
  );
}

function createSchema(): Schema {
  const { usernameLabel, passwordLabel } = getTexts(texts);
  const fields = [
    {
      name: "login",
      type: "text",
      label: usernameLabel,
      maxLength: 30,
      required: true,
      autoComplete: "username",
    },
    {
      name: "password",
      type: "password",
      label: passwordLabel,
      maxLength: 32,
      required: true,
      autoComplete: "current-password",
    },
  ];
  const schema = new Schema({ fields }, { parse: true });
  schema.setUrl(`${LocalSettings.getHost()}/mobile/accounts/sign_in`);
  return schema;
}

/** Sends the sign-in request. If the server refuses it, the form shows the errors. */
async function signIn(schema: Schema, credentials: Record<string, unknown>) {
  const isStillHere = rememberPlace();
  const values = {
    device_name: LocalSettings.getDeviceName(),
    device_uuid: PlatformInterface.deviceUUID,
    app_version: PlatformInterface.getAppInfo().app_version,
    is_commercial: Environment.isCommercial(),
    ...credentials,
  };
  const sent = schema.save(values, { isReading: true });
  if (!sent) return;
  const reply = (await sent) as { result?: unknown } | undefined;
  // Stops if the user is no longer on this page. A link from an e-mail may have opened another page during the
  // request.
  if (!isStillHere()) return;

  const admission = readCredentials(reply?.result);
  if (admission) Dispatch("APP_LOG_IN", ...admission);
  else Dispatch("SERVERSIDE_ERROR_OCCURRED", schema.onParseError(reply));
}

const styles = prefixStyles({
  submit: { margin: "1.25em 0 0.75em", padding: "0.75em" },
  button: { padding: "0.75em" },
  host: { fontSize: "0.7em", textAlign: "center" },
});
