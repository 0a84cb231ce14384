import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { BaseModel } from "orvela_mobile/models/base_model";
import type { Device } from "orvela_mobile/models/device";
import { type AttributesOf, asSent, flag, list, row, text } from "orvela_mobile/models/fields";
import { followLink } from "orvela_mobile/models/followLink";
import { option } from "orvela_mobile/models/option";
import { getTexts } from "ov-components/Locales/getTexts";
import { setting as texts } from "ov-components/Locales/sections/orvela_mobile/models/setting";
import { template } from "ov-components/Locales/template";

export type SettingValue = string | number | boolean;

const value = asSent<SettingValue>();

const settingOption = option(value, {
  header: flag,
  info: flag,
  isVantor: flag,
  /** A question that the user must confirm before an on/off setting is switched to this option. */
  dialog_message: text,
  /** Whether the confirmation dialog highlights "Cancel" instead of the button that confirms the change. */
  cancel_by_default: flag,
});

const fields = {
  /** Identifies the setting within its device, such as "fan_mode". */
  type: text,
  title: text,
  value,
  current_value: value,
  options: list(settingOption),
  /** Some records contain two lists with the values and their labels instead of `options`. */
  values: row(value),
  labels: row(text),
};

interface SettingAttributes extends AttributesOf<typeof fields> {
  id?: string;
}

interface ChangeDescriptions {
  past: string;
  presentParticiple: string;
  failure: string;
}

/** One setting of a device. */
export class Setting extends BaseModel<SettingAttributes> {
  static override fields = fields;
  static override isEphemeral = true;

  override onParse(reply: object): Partial<SettingAttributes> {
    const record = super.onParse(reply);
    const { current_value, ...attributes } = record;
    return "current_value" in record ? { ...attributes, value: current_value } : attributes;
  }

  getName(): string | undefined {
    return this.get("title");
  }

  getOptions() {
    const { values = [], labels = [], options } = this.attributes;
    const listed = values.map((each, i) => ({ value: each, label: labels[i] }));
    return options ?? list(settingOption).read(listed) ?? [];
  }

  /**
   * Finds the option for a value, by default for the current value. Compares strings, since the server may send 2 for
   * the setting but "2" for the option.
   */
  findOption(wanted = this.get("value")) {
    return this.getOptions().find((each) => String(each.value) === String(wanted));
  }

  getValueName(wanted?: SettingValue): string | undefined {
    return this.findOption(wanted)?.label;
  }

  getDescriptionsForChange(newValue: SettingValue): ChangeDescriptions {
    const { descriptionPastTemplate, descriptionPresentTemplate, descriptionFailureTemplate } =
      getTexts(texts);
    const label = this.getValueName(newValue) ?? this.getValueName(Number.parseFloat(String(newValue)));
    const words = { title: this.getName() ?? "", label: label ?? String(newValue) };
    return {
      past: template(descriptionPastTemplate, words),
      presentParticiple: template(descriptionPresentTemplate, words),
      failure: template(descriptionFailureTemplate, words),
    };
  }

  /**
   * Saves a new value of the setting and shows the value at once. Rejects if the device has another value afterwards.
   */
  async saveValue(newValue: SettingValue, parentDevice: Device, ids: string[] | null = null): Promise<void> {
    const descriptions = this.getDescriptionsForChange(newValue);
    const link = { href: this.url(), method: "POST" };
    const data = { value: String(newValue), ids };
    const wish = this.wish({ value: newValue });
    await followLink(this, link, { data, maxRequestsCount: 30, wish, device: parentDevice })
      .then(() => parentDevice.readResult())
      .catch(() => {});
    Dispatch("DEMO_MODE_EVENT", parentDevice, descriptions.past);
    if (parentDevice.get("isStateUnknown")) return;
    // Compares strings, since the server may return the value with another type, such as "true" for true.
    if (String(this.get("value")) !== String(newValue)) throw new Error(descriptions.failure);
  }
}
