import { pickBy } from "es-toolkit";
import { isDeepEqual } from "orvela_mobile/framework/deep_equal";
import type { SyncOptions } from "orvela_mobile/framework/synchronise";
import { hasFieldErrors } from "orvela_mobile/serverFieldErrors";
import { createCarrier } from "./base_model";
import { Schema } from "./schema";

/**
 * A form that the server updates while the user fills it in: each change is sent, and the reply contains the next
 * possible fields. Nothing is saved before the commit. The requests are sent one after another.
 */
export class ScratchPad extends Schema {
  /**
   * The values that the server has for the form's fields. If the form has another value, the user has changed the
   * field since.
   */
  declare private serverValues?: Record<string, unknown>;
  declare private requests?: Promise<unknown>;
  declare private hasWaitingUpdate?: boolean;
  declare private isCommitted?: boolean;

  override onParse(reply: unknown) {
    const newer = pickBy(this.serverValues ?? {}, (told, name) => !isDeepEqual(this.get(name), told));
    const given = super.onParse(reply);
    this.serverValues = Object.fromEntries(this.getSchemaFields().map(({ name }) => [name, given[name]]));
    const kept = Object.keys(newer).filter((name) => name in given);
    return { ...given, ...Object.fromEntries(kept.map((name) => [name, this.get(name)])) };
  }

  /** Sends the entered values to the server if they are valid. */
  async update(): Promise<void> {
    // Skips the update if another update is waiting or the form was already saved. A tap on "Save" may also take the
    // focus from a field, which requests an update.
    if (this.isCommitted || this.hasWaitingUpdate) return;
    this.hasWaitingUpdate = true;
    await this.enqueue(async () => {
      this.hasWaitingUpdate = false;
      const { serverValues } = this;
      const saving = this.save(null, { method: "PUT" });
      if (!saving) return;
      this.serverValues = pickBy(this.attributes, (_, name) => name in (serverValues ?? {}));
      await saving.catch(() => {
        this.serverValues = serverValues;
      });
    });
  }

  reread(): Promise<unknown> {
    return this.enqueue(() => this.fetch());
  }

  /** Deletes a child form on the server. Does nothing if it was already deleted. */
  removeChild(href: string): Promise<void> {
    return this.enqueue(async () => {
      const child = this.getChildren().get(href);
      if (!child) return;
      await createCarrier(href).destroy();
      this.getChildren().remove(child);
    });
  }

  override async commit(options?: SyncOptions<Schema>): Promise<unknown> {
    this.isCommitted = true;
    try {
      await this.requests;
      const reply = (await super.commit(options)) as { serverErrors?: unknown } | undefined;
      this.isCommitted = !hasFieldErrors(reply?.serverErrors);
      return reply;
    } catch (failure) {
      this.isCommitted = false;
      throw failure;
    }
  }

  private enqueue<Result>(request: () => PromiseLike<Result>): Promise<Result> {
    const answer = Promise.resolve(this.requests).then(request);
    this.requests = answer.catch(() => {});
    return answer;
  }
}
