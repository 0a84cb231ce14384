import { BaseCollection } from "orvela_mobile/models/base_collection";
import type { BaseModel } from "orvela_mobile/models/base_model";
import { pageable } from "orvela_mobile/models/mixins/pageable";

interface NewsAttributes {
  headline?: string;
  published?: string;
  /** HTML. */
  content?: string;
  unread?: boolean;
}

/** News of the service for its users, page by page. */
export class NewsCollection extends pageable(BaseCollection)<BaseModel<NewsAttributes>> {}
