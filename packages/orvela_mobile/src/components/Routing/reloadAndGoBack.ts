import { history } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";

/**
 * Ends an edit: reloads the list of the previous page and returns to that page. Also returns if the reload fails, so
 * that the user doesn't save the changes again.
 */
export async function reloadAndGoBack(reload: () => Promise<unknown> | undefined) {
  const isStillHere = rememberPlace();
  await reload()?.catch(() => {});
  if (isStillHere()) history.goBack();
}
