import { BaseModel } from "orvela_mobile/models/base_model";
import { Url } from "orvela_mobile/url";

interface ModeAttributes {
  id: string | number;
  name: string;
  /** Such as "home"; the server sends the address of a picture. */
  icon?: string;
  enabled: boolean;
}

/** A mode that a whole building can be in, such as "Away". */
export class Mode extends BaseModel<ModeAttributes> {
  override onParse(reply: unknown): ModeAttributes {
    const record = super.onParse(reply) as ModeAttributes & { current_mode?: boolean };
    const address = typeof record.icon === "string" ? record.icon : "";
    const icon = Url.getFilename(address).replace(/\.[^.]*$/, "") || undefined;
    return { ...record, icon, enabled: Boolean(record.current_mode) };
  }
}
