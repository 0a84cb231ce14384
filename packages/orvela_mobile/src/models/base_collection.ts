import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Collection } from "orvela_mobile/framework/collection";
import { getSelfHref } from "orvela_mobile/framework/link";
import { checkLinks, checkRecord, UnreadableReply } from "orvela_mobile/framework/replies";
import { resource, unwrapReply } from "orvela_mobile/framework/resource";
import type { ModelClass } from "orvela_mobile/framework/synced_model";
import type { SyncOptions } from "orvela_mobile/framework/synchronise";
import type { Pending } from "orvela_mobile/http/client";
import { BaseModel } from "./base_model";
import { editable } from "./mixins/editable";

/**
 * The base of every list of server resources: `class Floors extends BaseCollection<Floor>`, with `static override
 * model = Floor`. Failed requests show no toast; the caller has to handle them.
 */
export class BaseCollection<Member extends BaseModel<object> = BaseModel> extends editable(
  resource(Collection),
)<Member> {
  static override model: ModelClass = BaseModel;

  /** Whether the members were loaded from another URL than the list's own, such as a later page or a filtered list. */
  declare showsOtherAddress?: boolean;

  override fetch(options: SyncOptions<this> = {}): Pending<unknown> {
    this.showsOtherAddress = options.url !== undefined;
    return super.fetch(options);
  }

  override parse(reply: unknown): Member[] {
    const records = this._performParseSideEffects(reply);
    return records ? (super.parse(records) as Member[]) : [...this];
  }

  override async _parseModelsAsync(reply: unknown, options: { asyncParseDelay: number }): Promise<Member[]> {
    const records = this._performParseSideEffects(reply);
    return records ? ((await super._parseModelsAsync(records, options)) as Member[]) : [...this];
  }

  /**
   * Returns the member for a record. For an invalid record, returns the existing member with the same URL, or no
   * member.
   */
  protected override readMember(record: unknown): Member[] {
    try {
      if (!(record instanceof BaseModel)) checkRecord(record);
      return super.readMember(record);
    } catch (error) {
      ErrorReporter.captureException(error);
      const known = this.findKnown(record);
      return known ? [known] : [];
    }
  }

  protected findKnown(record: unknown): Member | undefined {
    return this.get(getSelfHref(record));
  }

  protected override checkReply(reply: unknown): void {
    const data = unwrapReply(reply);
    checkLinks(data._links);
    if (typeof (data.template ?? {}) !== "object") throw new UnreadableReply("A list's form is no record");
    if (Array.isArray(data) || data.items || data._links || data.template) return;
    throw new UnreadableReply("A list came without members, links and a form for more of them");
  }

  /**
   * Reads the links in a reply and the form to edit the list. Returns the records of the members, or undefined if the
   * reply contains none.
   */
  _performParseSideEffects(reply: unknown): unknown[] | undefined {
    const data = unwrapReply(reply);
    this.parseLinks(data);
    if (data.template) this._createSchemaFromAttrs(data.template);
    const records = Array.isArray(data) ? data : data.items;
    return Array.isArray(records) ? records : undefined;
  }
}
