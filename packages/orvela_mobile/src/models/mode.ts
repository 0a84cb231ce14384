import { BaseModel } from "orvela_mobile/models/base_model";
import { type AttributesOf, flag, text } from "orvela_mobile/models/fields";
import { Url } from "orvela_mobile/url";

const fields = {
  name: text,
  /** The name of the mode's icon, such as "home". Taken from the URL of a picture, which the server sends. */
  icon: text,
  current_mode: flag,
};

interface ModeAttributes extends AttributesOf<typeof fields> {
  id?: string;
  enabled: boolean;
}

/** A mode that a whole building can be in, such as "Away". */
export class Mode extends BaseModel<ModeAttributes> {
  static override fields = fields;

  override onParse(reply: unknown): ModeAttributes {
    const record = super.onParse(reply);
    const icon = Url.getFilename(record.icon ?? "").replace(/\.[^.]*$/, "") || undefined;
    return { ...record, icon, enabled: Boolean(record.current_mode) };
  }
}
