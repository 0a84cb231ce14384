import { BaseCollection } from "orvela_mobile/models/base_collection";
import { Mode } from "orvela_mobile/models/mode";

export class ModeCollection extends BaseCollection<Mode> {
  static override model = Mode;

  getActiveMode(): Mode | undefined {
    return this.findWhere({ enabled: true });
  }

  /** Afterwards the list tells which mode is really on, also when the change failed. */
  async setActiveMode(mode: Mode): Promise<void> {
    await mode.postCommand("activate").catch(() => {});
    await this.fetch();
    this.trigger("reload_automations");
  }
}
