import type { Link } from "orvela_mobile/framework/link";
import { BaseModel } from "orvela_mobile/models/base_model";
import { requestLink } from "orvela_mobile/models/requestLink";

interface AlertAttributes {
  id?: string;
  message?: string;
  /** ISO 8601. */
  created_at?: string;
  acknowledged?: boolean;
}

/** Something that the server wants the user to know about the home. */
export class Alert extends BaseModel<AlertAttributes> {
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
