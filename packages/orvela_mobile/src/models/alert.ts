import type { Link } from "orvela_mobile/framework/link";
import { BaseModel } from "orvela_mobile/models/base_model";
import { flag, type Told, text } from "orvela_mobile/models/fields";
import { requestLink } from "orvela_mobile/models/requestLink";

const fields = {
  message: text,
  /** ISO 8601. */
  created_at: text,
  acknowledged: flag,
};

/** Something that the server wants the user to know about the home. */
export class Alert extends BaseModel<Told<typeof fields>> {
  static override fields = fields;

  declare private clearLink?: Link;

  override parseLinksClear([link]: Link[]): void {
    this.clearLink = link;
  }

  canClear(): boolean {
    return Boolean(this.clearLink);
  }

  clear(): Promise<unknown> {
    return requestLink(this.clearLink);
  }
}
