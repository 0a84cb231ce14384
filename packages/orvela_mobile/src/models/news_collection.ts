import { BaseCollection } from "orvela_mobile/models/base_collection";
import { BaseModel } from "orvela_mobile/models/base_model";
import { type AttributesOf, flag, text } from "orvela_mobile/models/fields";
import { pageable } from "orvela_mobile/models/mixins/pageable";

const fields = {
  headline: text,
  published: text,
  /** The text of the news item as HTML. */
  content: text,
  unread: flag,
};

class NewsItem extends BaseModel<AttributesOf<typeof fields>> {
  static override fields = fields;
}

/** News about the service, in pages. */
export class NewsCollection extends pageable(BaseCollection)<NewsItem> {
  static override model = NewsItem;
}
