import { history } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";

/**
 * Ends an edit: reloads the list of the previous page and returns to it. Also returns if that fails, so that the
 * changes aren't saved again.
 */
export async function reloadAndGoBack(reload: () => Promise<unknown> | undefined) {
  const isStillHere = rememberPlace();
  await reload()?.catch(() => {});
  if (isStillHere()) history.goBack();
}
