import { commitForm } from "orvela_mobile/components/commitForm";
import { Store } from "orvela_mobile/flux_like/store";
import { RequestHandle } from "orvela_mobile/http/request";
import type { BaseModel } from "orvela_mobile/models/base_model";
import type { Schema } from "orvela_mobile/models/schema";
import type { FieldErrors } from "orvela_mobile/serverFieldErrors";

/** What was sent without an answer, and how many things had that name before. */
const lostTries = new WeakMap<Schema, { values: string; namesakes: number }>();

/**
 * As `commitForm`, for a form that brings something new into `list`. If an answer was lost, that may be there already, and
 * the same values would make another one: so the account is read before they are sent again.
 */
export async function commitOnce(
  schema: Schema,
  list: Iterable<BaseModel<{ name?: string }>>,
  showRefusal: (refusal: FieldErrors) => void,
) {
  const countNamesakes = () => [...list].filter((item) => item.get("name") === schema.get("name")).length;
  const values = JSON.stringify(schema.getUrlParams());
  const lostTry = lostTries.get(schema);
  if (lostTry?.values === values) {
    await Store.session?.populate();
    await Store.appState?.currentLocation?.whenListsApplied();
    if (countNamesakes() > lostTry.namesakes) return {};
  }
  const namesakes = countNamesakes();
  return commitForm(schema, showRefusal).catch((failure) => {
    if (failure instanceof RequestHandle && failure.isLost()) lostTries.set(schema, { values, namesakes });
    throw failure;
  });
}
