import { getTransitionPromise } from "orvela_mobile/components/Routing/getTransitionPromise";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { ResourceMap } from "orvela_mobile/framework/resource";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import type { BaseModel } from "orvela_mobile/models/base_model";
import { sleep } from "ov-components/utils/sleep";

/** A list whose members are the live instances of their addresses: what screens hold changes in place. */
export class LiveCollection<M extends BaseModel<object>> extends BaseCollection<M> {
  override parse(reply: unknown): M[] {
    return this._performParseSideEffects(reply)?.flatMap((record) => this.take(record)) ?? [...this];
  }

  override async _parseModelsAsync(reply: unknown, options: { asyncParseDelay: number }): Promise<M[]> {
    const records = this._performParseSideEffects(reply);
    if (!records) return [...this];
    const members: M[] = [];
    for (const record of records) {
      await getTransitionPromise();
      await sleep(options.asyncParseDelay);
      members.push(...this.take(record));
    }
    return members;
  }

  /** A record that the app can't read must not cost the user the whole list. */
  private take(record: unknown): M[] {
    try {
      return [this.bringToLife(record)];
    } catch (error) {
      ErrorReporter.captureException(error);
      return [];
    }
  }

  private bringToLife(record: unknown): M {
    const Member = this.model;
    if (record instanceof Member) return record;
    const live = ResourceMap.findByHref(getSelfHref(record));
    if (!(live instanceof Member)) return new Member(record as object, { parse: true, collection: this });
    live.set(live.parse(record));
    return live;
  }
}

function getSelfHref(record: unknown): string | undefined {
  const { _links } = record as { _links?: { self?: { href?: string } } };
  return _links?.self?.href;
}
