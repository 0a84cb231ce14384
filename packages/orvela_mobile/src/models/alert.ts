import type { Link } from "orvela_mobile/framework/link";
import { BaseModel } from "orvela_mobile/models/base_model";
import { type AttributesOf, flag, text } from "orvela_mobile/models/fields";
import { requestLink } from "orvela_mobile/models/requestLink";

const fields = {
  message: text,
  /** When the alert was created, in ISO 8601. */
  created_at: text,
  acknowledged: flag,
};

/** An alert about a device or the building. */
export class Alert extends BaseModel<AttributesOf<typeof fields>> {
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
