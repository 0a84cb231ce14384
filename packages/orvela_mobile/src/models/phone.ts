import { Environment } from "orvela_mobile/environment";
import { BaseModel } from "orvela_mobile/models/base_model";
import { editable } from "orvela_mobile/models/mixins/editable";

interface PhoneAttributes {
  id?: string;
  /** The mobile id that the phone itself holds. */
  phone_id?: string | number;
  name?: string;
  platform?: string;
  manufacturer?: string;
  os_version?: string;
  app_version?: string;
  is_activated?: boolean;
  can_activate?: boolean;
  is_activated_by_activation_code?: boolean;
  /** The code to type on the new phone; the server tells it only once. */
  activationKey?: string;
}

/** A phone that may use the account. */
export class Phone extends editable(BaseModel)<PhoneAttributes> {
  /** Asks for a new code with which the phone can be activated. */
  async activationCode(): Promise<void> {
    const data = { is_quorv: Environment.isQuorvCommercial() };
    const reply = await this.postCommand("activation_code", { method: "PUT", data });
    this.set("activationKey", (reply as { activation_key?: string }).activation_key);
    await this.fetch();
  }

  /** Tells the server in which language to write to this phone. */
  updateLocale(locale: string): Promise<unknown> {
    return this.postCommand("locale", { method: "POST", data: { locale } });
  }
}
