import { Redirect } from "orvela_mobile/components/Routing/Redirect";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { SwitchWith404 } from "orvela_mobile/components/Routing/SwitchWith404";
import type { StepOutcome } from "orvela_mobile/components/ServerStep/ServerStepForm";
import { Environment } from "orvela_mobile/environment";
import { openSignedOutPage } from "orvela_mobile/flux_like/action_handlers/user";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { batchViewUpdates, goBackTo, history } from "orvela_mobile/history";
import type { NewAccount } from "./newAccount";
import { readCredentials } from "./readCredentials";
import { SignUpChallengePage } from "./SignUpChallengePage";
import { SignUpComplete } from "./SignUpComplete";
import { SignUpInfoPage } from "./SignUpInfoPage";
import { SignUpPromoPage } from "./SignUpPromoPage";
import { SignUpSurveyPage } from "./SignUpSurveyPage";

const routes = [
  defineRoute({ path: "/signup", render: () => <Redirect chooseTarget={() => "/signup/user-info"} /> }),
  defineRoute({ path: "/signup/user-info", render: () => <SignUpInfoPage onNext={askChallenge} /> }),
  defineRoute({
    path: "/signup/challenge-terms",
    render: ({ challengeSchema }) => (
      <SignUpChallengePage schema={challengeSchema} isUsable={isAccount} onNext={welcomeAccount} />
    ),
  }),
  defineRoute({
    path: "/signup/account-created",
    render: ({ setupStep, ...account }) => <SignUpComplete onNext={() => continueWith(setupStep, account)} />,
  }),
  defineRoute({
    path: "/signup/survey",
    render: (account) => (
      <SignUpSurveyPage
        {...account}
        onNext={() => history.replace("/signup/promo-code", account)}
        onDone={() => logIn(account)}
      />
    ),
  }),
  defineRoute({
    path: "/signup/promo-code",
    render: (account) => <SignUpPromoPage {...account} onDone={() => logIn(account)} />,
  }),
];

/** The steps of the sign-up. Steps that must not be repeated are removed from the history. */
export function SignUpPage() {
  return <SwitchWith404 routes={routes} />;
}

function askChallenge({ nextSchema }: StepOutcome) {
  history.push("/signup/challenge-terms", { challengeSchema: nextSchema });
}

function logIn({ mobileId, apiKey }: NewAccount) {
  Dispatch("APP_LOG_IN", mobileId, apiKey);
}

function isAccount({ result }: Pick<StepOutcome, "result">) {
  return readCredentials(result) !== undefined;
}

/**
 * Opens the next step after the account was created. Removes the previous steps from the history, so that the Back
 * button doesn't return to them.
 */
function welcomeAccount({ result }: StepOutcome) {
  const { mobile_id, api_key, setup_step } = result as Record<string, string>;
  batchViewUpdates(() => {
    goBackTo("/signup/user-info");
    if (Environment.isCommercial()) Dispatch("APP_LOG_IN", mobile_id, api_key, setup_step);
    else {
      const account = { mobileId: mobile_id, apiKey: api_key, setupStep: setup_step };
      history.replace("/signup/account-created", account);
    }
  });
}

function continueWith(setupStep: string, account: NewAccount) {
  if (setupStep === "signup_survey") history.replace("/signup/survey", account);
  else if (setupStep === "promo_code") history.replace("/signup/promo-code", account);
  else openSignedOutPage("/welcome");
}
