import { Environment } from "orvela_mobile/environment";
import { BaseModel } from "orvela_mobile/models/base_model";
import { type AttributesOf, flag, text } from "orvela_mobile/models/fields";
import { editable } from "orvela_mobile/models/mixins/editable";

const fields = {
  /** The phone's id on the server. The phone itself stores this id too, to find its own record. */
  phone_id: text,
  name: text,
  platform: text,
  manufacturer: text,
  os_version: text,
  app_version: text,
  is_activated: flag,
  can_activate: flag,
  is_activated_by_activation_code: flag,
};

interface PhoneAttributes extends AttributesOf<typeof fields> {
  id?: string;
  /** The code that the user enters on the new phone to activate it. The server sends the code only once. */
  activationKey?: string;
}

/** A phone with access to the account. */
export class Phone extends editable(BaseModel)<PhoneAttributes> {
  static override fields = fields;

  /** Requests a new code to activate the phone. */
  async activationCode(): Promise<void> {
    const data = { is_quorv: Environment.isQuorvCommercial() };
    const reply = await this.postCommand("activation_code", { method: "PUT", data });
    this.set("activationKey", text.read((reply as { activation_key?: unknown } | undefined)?.activation_key));
    await this.fetch();
  }

  /** Sets the language in which the server sends messages to this phone. */
  updateLocale(locale: string): Promise<unknown> {
    return this.postCommand("locale", { method: "POST", data: { locale } });
  }
}
