import { commitForm } from "orvela_mobile/components/commitForm";
import { Store } from "orvela_mobile/flux_like/store";
import { RequestHandle } from "orvela_mobile/http/request";
import type { BaseModel } from "orvela_mobile/models/base_model";
import { endDoubt } from "orvela_mobile/models/lostChange";
import type { Schema } from "orvela_mobile/models/schema";
import type { FieldErrors } from "orvela_mobile/serverFieldErrors";

/**
 * For each form whose last submission got no reply: the request, the values that were sent, and the number of items in
 * the list that already had the same name.
 */
const lostTries = new WeakMap<Schema, { request: RequestHandle; values: string; namesakes: number }>();

async function reloadAccount() {
  await Store.session?.populate();
  await Store.appState?.currentLocation?.whenListsApplied();
}

/**
 * Submits a form that creates an item in `list`. If the reply to the previous attempt was lost, the item may already
 * exist. The list is then loaded again, and the same values are only sent if the item is missing.
 */
export async function commitOnce(
  schema: Schema,
  list: Iterable<BaseModel<{ name?: string }>>,
  showRefusal: (refusal: FieldErrors) => void,
  reloadList: () => Promise<unknown> = reloadAccount,
) {
  const countNamesakes = () => [...list].filter((item) => item.get("name") === schema.get("name")).length;
  const values = JSON.stringify(schema.getUrlParams());
  const lostTry = lostTries.get(schema);
  if (lostTry?.values === values) {
    await reloadList();
    if (countNamesakes() > lostTry.namesakes) {
      endDoubt(lostTry.request);
      // Clears the URL for the progress of another attempt, which may have failed because the item already existed.
      schema.set("statusUrl", undefined);
      return {};
    }
  }
  const namesakes = countNamesakes();
  return commitForm(schema, showRefusal).catch((failure) => {
    if (failure instanceof RequestHandle && failure.isLost())
      lostTries.set(schema, { request: failure, values, namesakes });
    throw failure;
  });
}
