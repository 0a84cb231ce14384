import { BaseCollection } from "orvela_mobile/models/base_collection";
import { BaseModel } from "orvela_mobile/models/base_model";
import { DateRangeFilterSchema } from "orvela_mobile/models/date_range_filter_schema";
import { type AttributesOf, text } from "orvela_mobile/models/fields";
import { filterable } from "orvela_mobile/models/mixins/filterable";
import { pageable } from "orvela_mobile/models/mixins/pageable";

const fields = {
  device_name: text,
  user_name: text,
  description: text,
  /** When the event occurred, in ISO 8601. */
  occurred_at: text,
};

class BuildingEvent extends BaseModel<AttributesOf<typeof fields>> {
  static override fields = fields;
  // Keeps events out of `ResourceMap`, where they would stay in memory as long as the app runs.
  static override isEphemeral = true;
}

/** The events of a building, in pages. */
export class EventCollection extends filterable(
  pageable(BaseCollection),
  DateRangeFilterSchema,
)<BuildingEvent> {
  static override model = BuildingEvent;
}
