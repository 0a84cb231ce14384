import { getTransitionPromise } from "orvela_mobile/components/Routing/getTransitionPromise";
import { watchForEndOfRun } from "orvela_mobile/endRun";
import type { AsyncOptions } from "orvela_mobile/framework/collection";
import { getSelfHref } from "orvela_mobile/framework/link";
import { keepReading, meetsDoubt } from "orvela_mobile/framework/reading";
import { ResourceMap } from "orvela_mobile/framework/resource";
import type { RequestHandle } from "orvela_mobile/http/request";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import type { BaseModel } from "orvela_mobile/models/base_model";
import { getTextLocale } from "ov-components/Locales/locale";
import { sleep } from "ov-components/utils/sleep";

/** What the server said last of a resource, and how often the resource had changed when that was read. */
const lastReadings = new WeakMap<BaseModel<object>, { text: string; changeCount: number }>();

/**
 * A list whose members are the live instances of their addresses: what screens hold changes in place. Each poll
 * brings every member again, so one of which the server says nothing new isn't read, and costs no turn.
 */
export class LiveCollection<M extends BaseModel<object>> extends BaseCollection<M> {
  declare private isRunOver: () => boolean;
  declare private described?: { record: unknown; text: string };
  /** The list may go on naming them. */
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

  /** Somebody else has deleted a member: the server no longer knows its address. */
  protected dropUnknown(_member: M): void {
    if (this.hasUrl()) this.fetch();
  }

  override async _parseModelsAsync(reply: unknown, options: AsyncOptions): Promise<M[]> {
    const records = this._performParseSideEffects(reply);
    if (!records) return [...this];
    const goOn = keepReading();
    const members: M[] = [];
    for (const record of records) {
      const unchanged = this.findUnchanged(record);
      if (unchanged) {
        members.push(unchanged);
        continue;
      }
      await getTransitionPromise();
      await sleep(options.asyncParseDelay);
      // The next user would meet what comes to life now.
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
      // What has changed meanwhile may be older or newer than this record: only the server knows.
      member.fetch({ quiet: true });
    } else lastReadings.set(member, { text, changeCount: member.countChanges() });
    return member;
  }

  protected override findKnown(record: unknown): M | undefined {
    const live = ResourceMap.findByHref(getSelfHref(record));
    return live instanceof this.model ? live : undefined;
  }

  /** The member, if it hasn't changed since the server said the same of it. */
  private findUnchanged(record: unknown): M | undefined {
    const live = this.findKnown(record);
    const last = live && lastReadings.get(live);
    if (!last || last.changeCount !== live.countChanges()) return undefined;
    return last.text === this.describeOnce(record) ? live : undefined;
  }

  /** A record is asked about several times in a row, and being read completes the links in it: what it said first counts. */
  private describeOnce(record: unknown): string {
    if (!this.described || this.described.record !== record) {
      this.described = { record, text: this.describeReading(record) };
    }
    return this.described.text;
  }

  /** Text that stays the same as long as there is nothing to read. Some of what the app reads is in the user's language. */
  protected describeReading(record: unknown): string {
    return getTextLocale() + JSON.stringify(record);
  }
}
