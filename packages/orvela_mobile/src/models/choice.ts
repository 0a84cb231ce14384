import type { Collection } from "orvela_mobile/framework/collection";
import type { PlainModel } from "orvela_mobile/framework/plain_model";
import { BaseModel } from "orvela_mobile/models/base_model";

export interface ChoiceButton {
  action: "href" | "dismiss";
  text: string;
  /** A theme of the kit's buttons. */
  type?: string;
  href?: string;
  method?: string;
}

interface ChoiceAttributes {
  id?: string;
  title: string;
  /** HTML. */
  text: string;
  /** Stays on the banner while the dialog is closed. */
  persistence_text: string;
  buttons: Collection<PlainModel<ChoiceButton>>;
}

/** Something that the server asks the user. */
export class Choice extends BaseModel<ChoiceAttributes> {
  static override nestedCollections = { buttons: {} };
}
