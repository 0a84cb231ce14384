import type { Resource } from "orvela_mobile/framework/resource";
import type { BaseCollection } from "orvela_mobile/models/base_collection";

/**
 * Replaces the members of a list by those from another URL, such as another page. The list keeps its own URL and
 * raises a single "reset" event.
 */
export async function resetFromAddress(list: Resource, href: string, options?: object): Promise<void> {
  // Needs a cast, since the mixins that call this function know their list only as a `Resource`.
  const collection = list as unknown as BaseCollection;
  let isOutdated = false;
  const noteRemoval = () => {
    isOutdated = true;
  };
  collection.on("remove", noteRemoval);
  const copy = await list.fetchUrlWithResourceClone(href, options).finally(() => {
    collection.off("remove", noteRemoval);
  });
  // Requests the list again if members were deleted meanwhile, since the reply may still contain them.
  if (isOutdated) return resetFromAddress(list, href, options);
  collection.showsOtherAddress = true;
  collection.reset(copy);
}
