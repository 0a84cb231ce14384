import { clearHistoryAndPush, history } from "orvela_mobile/history";
import type { Session } from "orvela_mobile/models/session";

interface Texts {
  manageUsersTitle: string;
  usernamePasswordPrompt: string;
}

/** Whoever didn't sign in with a password in this session has to enter it once before managing users. */
export function openUsersPage(session: Session, { manageUsersTitle, usernamePasswordPrompt }: Texts) {
  if (session.get("isActivatedByActivationCode") === 0) {
    clearHistoryAndPush("/app/phones");
    return;
  }
  history.push("/reauth", {
    title: manageUsersTitle,
    prompt: usernamePasswordPrompt,
    authenticationParams: { authenticationFor: "users" },
    onUserAuthenticated: () => {
      session.set({ isActivatedByActivationCode: 0 });
      clearHistoryAndPush("/app/phones");
    },
  });
}
