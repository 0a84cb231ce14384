import { BaseModel } from "orvela_mobile/models/base_model";
import { Url } from "orvela_mobile/url";

interface ModeAttributes {
  id?: string;
  name?: string;
  /** Such as "home". */
  icon?: string;
  enabled?: boolean;
}

/** A mode that a whole building can be in, such as "Away". */
export class Mode extends BaseModel<ModeAttributes> {
  override onParse(reply: object): Partial<ModeAttributes> {
    const { current_mode, ...attributes } = super.onParse(reply) as ModeAttributes & {
      current_mode?: boolean;
    };
    if (attributes.icon) attributes.icon = Url.getFilename(attributes.icon).replace(/\.[^.]*$/, "");
    return { ...attributes, enabled: current_mode };
  }
}
