import { BaseCollection } from "orvela_mobile/models/base_collection";
import { DateRangeFilterSchema } from "orvela_mobile/models/date_range_filter_schema";
import { filterable } from "orvela_mobile/models/mixins/filterable";
import { pageable } from "orvela_mobile/models/mixins/pageable";
import { RecordedVideo } from "orvela_mobile/models/recorded_video";

/** The recorded videos of a building, in pages. */
export class RecordedVideoCollection extends filterable(
  pageable(BaseCollection),
  DateRangeFilterSchema,
)<RecordedVideo> {
  static override model = RecordedVideo;
}
