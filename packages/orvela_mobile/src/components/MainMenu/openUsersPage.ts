import { clearHistoryAndPush, history } from "orvela_mobile/history";
import type { Session } from "orvela_mobile/models/session";
import { getTexts } from "ov-components/Locales/getTexts";
import { MainMenuWithoutColor as texts } from "ov-components/Locales/sections/orvela_mobile/MainMenuWithoutColor";

/**
 * Opens the page with the account's users. Asks for the password first if the phone was signed in with an activation
 * code.
 */
export function openUsersPage(session: Session) {
  if (session.get("isActivatedByActivationCode") === 0) {
    clearHistoryAndPush("/app/phones");
    return;
  }
  const { manageUsersTitle, usernamePasswordPrompt } = getTexts(texts);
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
