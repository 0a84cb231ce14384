import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";

export const SignInPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/SignInPage").then((module) => module.SignInPage),
);
const ActivatePhonePage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/ActivatePhonePage").then((module) => module.ActivatePhonePage),
);
const ForgotCredentialsPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/ForgotCredentialsPage").then(
    (module) => module.ForgotCredentialsPage,
  ),
);
const ReauthenticateUserPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/ReauthenticateUserPage").then(
    (module) => module.ReauthenticateUserPage,
  ),
);

export const routes = [
  defineRoute({ path: "/signin", render: () => <SignInPage /> }),
  defineRoute({ path: "/signin/activate-phone", render: () => <ActivatePhonePage /> }),
  defineRoute({
    path: "/signin/forgot-credentials",
    needsInternet: true,
    render: () => <ForgotCredentialsPage />,
  }),
  defineRoute({
    path: "/reauth",
    needsInternet: true,
    render: (state) => <ReauthenticateUserPage {...state} />,
  }),
];
