import { history } from "orvela_mobile/history";
import type { BaseCollection } from "orvela_mobile/models/base_collection";
import type { BaseModel } from "orvela_mobile/models/base_model";

/**
 * For the end of an edit: the page before comes with the new list. Without one too: what was saved must not be
 * saved again.
 */
export async function reloadAndGoBack(list: BaseCollection<BaseModel<object>> | undefined) {
  const { key } = history.location;
  await list?.fetch().catch(() => {});
  if (history.location.key === key) history.goBack();
}
