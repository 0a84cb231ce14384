import { BaseCollection } from "orvela_mobile/models/base_collection";
import { Mode } from "orvela_mobile/models/mode";

export class ModeCollection extends BaseCollection<Mode> {
  static override model = Mode;

  getActiveMode(): Mode | undefined {
    return this.findWhere({ enabled: true });
  }

  /** Activates a mode. Afterwards the list of modes is fetched, to show the mode that is really active. */
  async setActiveMode(mode: Mode): Promise<void> {
    const isTaken = await mode.postCommand("activate").then(
      () => true,
      () => false,
    );
    if (isTaken) for (const each of this) each.set({ enabled: each === mode });
    const reading = this.fetch().catch(() => {});
    // Waits for the list of modes only if the activation failed. Otherwise the new mode is already shown.
    if (!isTaken) await reading;
    this.trigger("reload_automations");
  }
}
