import type { Link } from "orvela_mobile/framework/link";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import { BaseModel } from "orvela_mobile/models/base_model";
import { type AttributesOf, number, text } from "orvela_mobile/models/fields";
import { OperationCollection } from "orvela_mobile/models/operation_collection";
import { getTexts } from "ov-components/Locales/getTexts";
import { account as texts } from "ov-components/Locales/sections/orvela_mobile/models/account";

const fields = {
  first_name: text,
  /** The username of the account's owner. */
  login: text,
  /** The space for recorded videos. This field and the next two are in bytes. */
  video_storage_quota: number,
  video_storage_used: number,
  /** The space that protected videos use. */
  video_storage_saved: number,
};

interface AccountAttributes extends AttributesOf<typeof fields> {
  id?: string;
  /** The people who are notified of alerts. */
  contacts: BaseCollection;
  operations: OperationCollection;
  [field: string]: unknown;
}

/** The account that the session belongs to. */
export class Account extends BaseModel<AccountAttributes> {
  static override fields = fields;
  static override nestedCollections = {
    contacts: { collection: BaseCollection },
    operations: { collection: OperationCollection },
  };
  static override validations = { first_name: { required: true, label: () => getTexts(texts).firstName } };

  override parseLinksChild([link]: Link[]): void {
    const records = link?.getData() as unknown;
    if (!Array.isArray(records)) return;
    const contacts = this.get("contacts");
    contacts.set(records, { parse: true });
    // Gives each contact the URL of the list of contacts, since contacts have no URL of their own.
    for (const contact of contacts) contact.setUrl(link.getHref() ?? "");
  }

  override parseLinksOperation(links: Link[]): void {
    this.get("operations").setLinks(links);
  }
}
