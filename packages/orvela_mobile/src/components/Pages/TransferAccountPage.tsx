import { defineRoute } from "orvela_mobile/components/Routing/route";
import { SwitchWith404 } from "orvela_mobile/components/Routing/SwitchWith404";
import type { StepOutcome } from "orvela_mobile/components/ServerStep/ServerStepForm";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { history } from "orvela_mobile/history";
import { SignUpChallengePage } from "./SignUpChallengePage";
import { TransferAccountInfoPage } from "./TransferAccountInfoPage";

const routes = [
  defineRoute({
    path: "/transfer-account/user-info",
    render: () => <TransferAccountInfoPage onNext={askChallenge} />,
  }),
  defineRoute({
    path: "/transfer-account/challenge-terms",
    render: ({ challengeSchema }) => (
      <SignUpChallengePage
        isTransferAccount
        schema={challengeSchema}
        onNext={({ result }) => Dispatch("APP_TRANSFER_ACCOUNT_SUCCESS", result.message as string)}
      />
    ),
  }),
];

/** The steps with which a new owner takes over an account, after opening the link in the e-mail. */
export function TransferAccountPage() {
  return <SwitchWith404 routes={routes} />;
}

function askChallenge({ nextSchema }: StepOutcome) {
  history.push("/transfer-account/challenge-terms", { challengeSchema: nextSchema });
}
