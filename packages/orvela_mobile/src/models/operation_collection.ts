import type { Link } from "orvela_mobile/framework/link";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import type { BaseModel } from "orvela_mobile/models/base_model";

interface OperationAttributes {
  id?: string;
  /** Identifies the operation, such as "transfer account". */
  title?: string;
  href?: string;
  method?: string;
}

/**
 * Rare operations that the server offers for a resource, such as the transfer of an account. They come from the
 * resource's "operation" links.
 */
export class OperationCollection extends BaseCollection<BaseModel<OperationAttributes>> {
  /** Replaces the operations, unless `links` is empty: some replies contain only a part of the resource's data. */
  setLinks(links: Link[]): void {
    if (links.length === 0) return;
    this.set(links.map(({ title, href, method }) => ({ id: title, title, href, method })));
  }
}
