import { getTransitionPromise } from "orvela_mobile/components/Routing/getTransitionPromise";
import { watchForEndOfRun } from "orvela_mobile/endRun";
import type { AsyncOptions } from "orvela_mobile/framework/collection";
import { getSelfHref } from "orvela_mobile/framework/link";
import { captureReading, meetsDoubt } from "orvela_mobile/framework/reading";
import { ResourceMap } from "orvela_mobile/framework/resource";
import type { RequestHandle } from "orvela_mobile/http/request";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import type { BaseModel } from "orvela_mobile/models/base_model";
import { getTextLocale } from "ov-components/Locales/locale";
import { sleep } from "ov-components/utils/sleep";

/**
 * For each resource, its latest record as text, and the resource's number of changes when the record was parsed. If
 * neither has changed, the next record isn't parsed.
 */
const lastReadings = new WeakMap<BaseModel<object>, { text: string; changeCount: number }>();

/**
 * A list that updates its existing members instead of replacing them, since open pages refer to these objects. Each
 * poll contains all members, so unchanged records aren't parsed again.
 */
export class LiveCollection<M extends BaseModel<object>> extends BaseCollection<M> {
  declare private isRunOver: () => boolean;
  declare private described?: { record: unknown; text: string };
  /**
   * Members that were removed because the server doesn't know their URL, although the server's list may still contain
   * them.
   */
  declare private unknownMembers: WeakSet<object>;

  override initialize(): void {
    this.isRunOver = watchForEndOfRun();
    this.unknownMembers = new WeakSet();
    this.on("error", (source: BaseModel, request?: RequestHandle) => {
      const isUnknown = request?.status === 404 && request.options.url === source.url();
      const member = isUnknown && !this.unknownMembers.has(source) && this.get(source);
      if (!member) return;
      this.unknownMembers.add(member);
      this.dropUnknown(member);
    });
  }

  /** Called when the server no longer knows the URL of a member, because another user has deleted the member. */
  protected dropUnknown(_member: M): void {
    if (this.hasUrl()) this.fetch();
  }

  override async _parseModelsAsync(reply: unknown, options: AsyncOptions): Promise<M[]> {
    const records = this._performParseSideEffects(reply);
    if (!records) return [...this];
    const goOn = captureReading();
    const members: M[] = [];
    for (const record of records) {
      const unchanged = this.findUnchanged(record);
      if (unchanged) {
        members.push(unchanged);
        continue;
      }
      await getTransitionPromise();
      await sleep(options.asyncParseDelay);
      // Stops parsing after a log-out, so that no data of the previous account appear after the next sign-in.
      if (this.isRunOver()) return [...this];
      members.push(...goOn(() => this.readMember(record)));
    }
    return members;
  }

  protected override parseMember(record: unknown): M {
    if (record instanceof this.model) return record;
    const unchanged = this.findUnchanged(record);
    if (unchanged) return unchanged;
    const text = this.describeOnce(record);
    const live = this.findKnown(record);
    const member = live ?? new this.model(record as object, { parse: true, collection: this });
    const isOutdated = meetsDoubt(() => live?.set(live.parse(record)));
    if (isOutdated) {
      lastReadings.delete(member);
      // Fetches the member again, since the member has changed after the request for this record. Only the server
      // knows which state is newer.
      member.fetch({ quiet: true });
    } else lastReadings.set(member, { text, changeCount: member.countChanges() });
    return member;
  }

  protected override findKnown(record: unknown): M | undefined {
    const live = ResourceMap.findByHref(getSelfHref(record));
    return live instanceof this.model ? live : undefined;
  }

  /**
   * Returns the member for a record if neither the member nor the record has changed since the member was last
   * parsed.
   */
  private findUnchanged(record: unknown): M | undefined {
    const live = this.findKnown(record);
    const last = live && lastReadings.get(live);
    if (!last || last.changeCount !== live.countChanges()) return undefined;
    return last.text === this.describeOnce(record) ? live : undefined;
  }

  /**
   * Returns the text of a record from `describeReading`. Caches the text, since it is needed again after parsing,
   * which modifies the record's links.
   */
  private describeOnce(record: unknown): string {
    if (!this.described || this.described.record !== record) {
      this.described = { record, text: this.describeReading(record) };
    }
    return this.described.text;
  }

  /**
   * Returns a text that changes if the record has to be parsed again. It includes the language, since some parsed
   * values are translated.
   */
  protected describeReading(record: unknown): string {
    return getTextLocale() + JSON.stringify(record);
  }
}
