import type { Resource } from "orvela_mobile/framework/resource";
import type { BaseCollection } from "orvela_mobile/models/base_collection";

/**
 * Replaces the members of a list by those at another address, such as a page or a selection of it. The list keeps
 * its own address and changes once.
 */
export async function resetFromAddress(list: Resource, href: string, options?: object): Promise<void> {
  // The mixins know their class as a resource only: a collection's type would hide that of the members.
  const collection = list as unknown as BaseCollection;
  let isOutdated = false;
  const noteRemoval = () => {
    isOutdated = true;
  };
  collection.on("remove", noteRemoval);
  const copy = await list.fetchUrlWithResourceClone(href, options).finally(() => {
    collection.off("remove", noteRemoval);
  });
  // What was deleted meanwhile may still be among them.
  if (isOutdated) return resetFromAddress(list, href, options);
  collection.showsOtherAddress = true;
  collection.reset(copy);
}
