import { BaseCollection } from "orvela_mobile/models/base_collection";
import type { BaseModel } from "orvela_mobile/models/base_model";
import { DateRangeFilterSchema } from "orvela_mobile/models/date_range_filter_schema";
import { filterable } from "orvela_mobile/models/mixins/filterable";
import { pageable } from "orvela_mobile/models/mixins/pageable";

interface EventAttributes {
  device_name?: string;
  user_name?: string;
  description?: string;
  /** ISO 8601. */
  occurred_at?: string;
}

/** What has happened in a building, page by page. */
export class EventCollection extends filterable(pageable(BaseCollection), DateRangeFilterSchema)<
  BaseModel<EventAttributes>
> {}
