import { history } from "orvela_mobile/history";

/**
 * For the end of an edit: the page before comes with the new list. Without one too: what was saved must not be
 * saved again.
 */
export async function reloadAndGoBack(reload: () => Promise<unknown> | undefined) {
  const { key } = history.location;
  await reload()?.catch(() => {});
  if (history.location.key === key) history.goBack();
}
