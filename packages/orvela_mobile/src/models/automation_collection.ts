import { Automation } from "orvela_mobile/models/automation";
import { LiveCollection } from "orvela_mobile/models/live_collection";
import { ScratchPad } from "orvela_mobile/models/scratch_pad";

export class AutomationCollection extends LiveCollection<Automation> {
  static override model = Automation;

  override getEditSchemaClass() {
    return ScratchPad;
  }
}
