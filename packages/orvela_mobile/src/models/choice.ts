import type { Collection } from "orvela_mobile/framework/collection";
import type { SyncedModel } from "orvela_mobile/framework/synced_model";
import { BaseModel } from "orvela_mobile/models/base_model";
import { type AttributesOf, list, record, text } from "orvela_mobile/models/fields";

const button = {
  /** "href" if the button sends a request to `href`, or "dismiss" if it only closes the dialog. */
  action: text,
  text,
  /** The name of the button's theme. */
  type: text,
  href: text,
  method: text,
};

const fields = {
  title: text,
  /** The question as HTML. */
  text,
  /** The text of the banner that opens the question again after its dialog was closed. */
  persistence_text: text,
  buttons: list(record(button)),
};

export type ChoiceButton = AttributesOf<typeof button>;

interface ChoiceAttributes extends Omit<AttributesOf<typeof fields>, "buttons"> {
  id?: string;
  buttons: Collection<SyncedModel<ChoiceButton>>;
}

/** A question from the server, which the user answers with a button in a dialog. */
export class Choice extends BaseModel<ChoiceAttributes> {
  static override fields = fields;
  static override nestedCollections = { buttons: {} };
}
