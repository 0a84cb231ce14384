import { getSelfHref, type Link } from "orvela_mobile/framework/link";
import { LiveCollection } from "orvela_mobile/models/live_collection";
import { Phone } from "orvela_mobile/models/phone";
import { Schema } from "orvela_mobile/models/schema";

export class PhoneCollection extends LiveCollection<Phone> {
  static override model = Phone;

  declare private childSchemaHref?: string;

  override parseLinksChildSchema([link]: Link[]): void {
    if (link) this.childSchemaHref = link.getHref();
  }

  /** Skips phones without a URL, since the app couldn't change or delete them. */
  override _performParseSideEffects(reply: unknown): unknown[] | undefined {
    return super
      ._performParseSideEffects(reply)
      ?.filter((record) => record instanceof Phone || getSelfHref(record));
  }

  /** The form for a new phone. */
  async getChildSchema(): Promise<Schema> {
    if (!this.childSchemaHref) {
      throw new Error("Cannot get child schema on phones collection with no child schema link");
    }
    return Schema.at(this.childSchemaHref).prepare();
  }
}
