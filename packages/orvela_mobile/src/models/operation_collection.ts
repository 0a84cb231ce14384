import type { Link } from "orvela_mobile/framework/link";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import type { BaseModel } from "orvela_mobile/models/base_model";

interface OperationAttributes {
  id?: string;
  /** Tells the operations of a resource apart, such as "transfer account". */
  title?: string;
  href?: string;
  method?: string;
}

/** What a resource offers to do besides the usual: its "operation" links. */
export class OperationCollection extends BaseCollection<BaseModel<OperationAttributes>> {
  /** A reply without any says nothing about them: the session, for one, lists its buildings in short. */
  setLinks(links: Link[]): void {
    if (links.length === 0) return;
    this.set(links.map(({ title, href, method }) => ({ id: title, title, href, method })));
  }
}
