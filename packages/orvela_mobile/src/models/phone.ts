import { Environment } from "orvela_mobile/environment";
import { BaseModel } from "orvela_mobile/models/base_model";
import { flag, type Told, text } from "orvela_mobile/models/fields";
import { editable } from "orvela_mobile/models/mixins/editable";

const fields = {
  /** The mobile id that the phone itself holds. */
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

interface PhoneAttributes extends Told<typeof fields> {
  id?: string;
  /** The code to type on the new phone; the server tells it only once. */
  activationKey?: string;
}

/** A phone that may use the account. */
export class Phone extends editable(BaseModel)<PhoneAttributes> {
  static override fields = fields;

  /** Asks for a new code with which the phone can be activated. */
  async activationCode(): Promise<void> {
    const data = { is_quorv: Environment.isQuorvCommercial() };
    const reply = await this.postCommand("activation_code", { method: "PUT", data });
    this.set("activationKey", text.read((reply as { activation_key?: unknown } | undefined)?.activation_key));
    await this.fetch();
  }

  /** Tells the server in which language to write to this phone. */
  updateLocale(locale: string): Promise<unknown> {
    return this.postCommand("locale", { method: "POST", data: { locale } });
  }
}
