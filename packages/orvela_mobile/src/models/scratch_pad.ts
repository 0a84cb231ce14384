import { pickBy } from "es-toolkit";
import { isDeepEqual } from "orvela_mobile/framework/deep_equal";
import type { SyncOptions } from "orvela_mobile/framework/synchronise";
import { hasFieldErrors } from "orvela_mobile/serverFieldErrors";
import { createCarrier } from "./base_model";
import { Schema } from "./schema";

/**
 * A form that the server fills in along with the user: it hears of what was entered, and answers with what may be
 * added next. Nothing is saved before the commit. Its requests follow one another, however slow the server is.
 */
export class ScratchPad extends Schema {
  /** The fields as the server has them. What differs from these is newer than any reply. */
  declare private toldValues?: Record<string, unknown>;
  declare private requests?: Promise<unknown>;
  declare private hasWaitingUpdate?: boolean;
  declare private isCommitted?: boolean;

  override onParse(reply: unknown) {
    const newer = pickBy(this.toldValues ?? {}, (told, name) => !isDeepEqual(this.get(name), told));
    const given = super.onParse(reply);
    this.toldValues = Object.fromEntries(this.getSchemaFields().map(({ name }) => [name, given[name]]));
    const kept = Object.keys(newer).filter((name) => name in given);
    return { ...given, ...Object.fromEntries(kept.map((name) => [name, this.get(name)])) };
  }

  /** Tells the server what was entered, unless the form's rules refuse it. */
  async update(): Promise<void> {
    // A field may lose the focus after "Save" was tapped: by then all is on its way.
    if (this.isCommitted || this.hasWaitingUpdate) return;
    this.hasWaitingUpdate = true;
    await this.enqueue(async () => {
      this.hasWaitingUpdate = false;
      const { toldValues } = this;
      const saving = this.save(null, { method: "PUT" });
      if (!saving) return;
      this.toldValues = pickBy(this.attributes, (_, name) => name in (toldValues ?? {}));
      await saving.catch(() => {
        this.toldValues = toldValues;
      });
    });
  }

  reread(): Promise<unknown> {
    return this.enqueue(() => this.fetch());
  }

  /** Deletes one of the children on the server. A second tap on it finds nothing left to do. */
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
