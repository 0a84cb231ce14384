import type { Resource } from "orvela_mobile/framework/resource";
import type { BaseCollection } from "orvela_mobile/models/base_collection";

/**
 * Replaces the members of a list by those from another URL, such as another page. The list keeps its own URL and
 * raises a single "reset".
 */
export async function resetFromAddress(list: Resource, href: string, options?: object): Promise<void> {
  // Mixins can't use the type of a collection, which would lose the type of its members.
  const collection = list as unknown as BaseCollection;
  let isOutdated = false;
  const noteRemoval = () => {
    isOutdated = true;
  };
  collection.on("remove", noteRemoval);
  const copy = await list.fetchUrlWithResourceClone(href, options).finally(() => {
    collection.off("remove", noteRemoval);
  });
  // The reply may contain members that were deleted meanwhile, so it is requested again.
  if (isOutdated) return resetFromAddress(list, href, options);
  collection.showsOtherAddress = true;
  collection.reset(copy);
}
