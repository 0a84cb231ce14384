import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import { LiveCollection } from "orvela_mobile/models/live_collection";
import { UserCode } from "orvela_mobile/models/user_code";
import { UserCodeSchema } from "orvela_mobile/models/user_code_schema";

interface UserCodeRecord {
  id?: number | string;
  _links?: { self?: { href?: string } };
}

/** The codes of one lock. */
export class UserCodeCollection extends LiveCollection<UserCode> {
  static override model = UserCode;

  override getEditSchemaClass() {
    return UserCodeSchema;
  }

  override _performParseSideEffects(reply: unknown): unknown[] | undefined {
    return super._performParseSideEffects(reply)?.map((record) => this.withAddress(record));
  }

  /** Adds the URL of a code to its record, since the server sends codes without URLs. */
  private withAddress(record: unknown): unknown {
    if (!isPlainMap(record)) return record;
    const { id, _links }: UserCodeRecord = record;
    const href = this.url()?.replace("/user_codes", `/user_codes/${id}`);
    return { ...record, href, _links: { self: { href }, ..._links } };
  }
}
