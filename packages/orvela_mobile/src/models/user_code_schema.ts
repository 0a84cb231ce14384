import { Backstage, getShareDone } from "orvela_mobile/backstage";
import { Schema } from "orvela_mobile/models/schema";

/** The form for a code of a lock. The lock takes the code in some time after the server has. */
export class UserCodeSchema extends Schema {
  /** The form that a POST creates anew edits the same code. */
  override async prepare(): Promise<Schema> {
    const schema = await super.prepare();
    schema.parentModel ??= this.parentModel;
    return schema;
  }

  /** Follows the lock's progress in events until it is done. Whoever starts this stops it. */
  monitorStatus(): Backstage | undefined {
    const statusUrl = this.get("statusUrl") as string | undefined;
    if (!statusUrl) return undefined;
    const monitor = new Backstage(statusUrl, {
      pollingUpdate: (state) => {
        if (Object.keys(state).length === 0) return;
        this.set("message", state.message);
        this.trigger("userCodeSave:update", this);
        const progress = getShareDone(state);
        if (progress === undefined) return;
        this.set({ progress });
        this.trigger("progressUpdate", this);
      },
      success: () => this.trigger("userCodeSave:success", this),
      error: (errors) => this.trigger("userCodeSave:failure", this, errors),
    });
    monitor.startPolling();
    return monitor;
  }
}
