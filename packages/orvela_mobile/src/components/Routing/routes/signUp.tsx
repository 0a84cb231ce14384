import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

export const SignUpPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/SignUpPage").then((module) => module.SignUpPage),
);
const ResetPasswordPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/ResetPasswordPage").then((module) => module.ResetPasswordPage),
);
const TransferAccountPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/TransferAccountPage").then((module) => module.TransferAccountPage),
);

export const routes = [
  defineRoute({ path: "/signup", isPrefix: true, needsInternet: true, render: () => <SignUpPage /> }),
  defineRoute({ path: "/reset-password", render: () => <ResetPasswordPage /> }),
  defineRoute({
    path: "/transfer-account/user-info",
    needsInternet: true,
    render: () => <TransferAccountPage />,
  }),
  defineRoute({
    path: "/transfer-account/challenge-terms",
    needsInternet: true,
    render: () => <TransferAccountPage />,
  }),
];
