import { Automation } from "orvela_mobile/models/automation";
import { LiveCollection } from "orvela_mobile/models/live_collection";

export class AutomationCollection extends LiveCollection<Automation> {
  static override model = Automation;
}
