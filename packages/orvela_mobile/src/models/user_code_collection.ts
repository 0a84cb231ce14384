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
    return super._performParseSideEffects(reply)?.map((record) => this.withAddress(record as UserCodeRecord));
  }

  /** The server leaves the addresses of the codes to the app. */
  private withAddress(record: UserCodeRecord): object {
    if (record instanceof UserCode) return record;
    const href = this.url()?.replace("/user_codes", `/user_codes/${record.id}`);
    return { ...record, href, _links: { self: { href }, ...record._links } };
  }
}
