import { history } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";

/**
 * For the end of an edit: the page before comes with the new list. Without one too: what was saved must not be
 * saved again.
 */
export async function reloadAndGoBack(reload: () => Promise<unknown> | undefined) {
  const isStillHere = rememberPlace();
  await reload()?.catch(() => {});
  if (isStillHere()) history.goBack();
}
