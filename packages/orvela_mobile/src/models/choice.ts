import type { Collection } from "orvela_mobile/framework/collection";
import type { PlainModel } from "orvela_mobile/framework/plain_model";
import { BaseModel } from "orvela_mobile/models/base_model";
import { list, record, type Told, text } from "orvela_mobile/models/fields";

const button = {
  /** "href" or "dismiss". */
  action: text,
  text,
  /** A theme of the kit's buttons. */
  type: text,
  href: text,
  method: text,
};

const fields = {
  title: text,
  /** HTML. */
  text,
  /** Stays on the banner while the dialog is closed. */
  persistence_text: text,
  buttons: list(record(button)),
};

export type ChoiceButton = Told<typeof button>;

interface ChoiceAttributes extends Omit<Told<typeof fields>, "buttons"> {
  id?: string;
  buttons: Collection<PlainModel<ChoiceButton>>;
}

/** Something that the server asks the user. */
export class Choice extends BaseModel<ChoiceAttributes> {
  static override fields = fields;
  static override nestedCollections = { buttons: {} };
}
