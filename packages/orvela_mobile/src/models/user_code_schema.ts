import { Backstage, getShareDone } from "orvela_mobile/backstage";
import { Schema } from "orvela_mobile/models/schema";

/** The form for a code of a lock. After the server has accepted the code, the lock needs some time to store it. */
export class UserCodeSchema extends Schema {
  /** Loads the form and passes on its `parentModel`, since the loaded form may be a new instance. */
  override async prepare(): Promise<Schema> {
    const schema = await super.prepare();
    schema.parentModel ??= this.parentModel;
    return schema;
  }

  /**
   * Polls until the lock has stored the code, and raises events about the progress. Returns the poller, which the
   * caller has to stop.
   */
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
