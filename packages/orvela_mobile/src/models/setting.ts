import type { NamedResource } from "orvela_mobile/flux_like/action_types";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { BaseModel } from "orvela_mobile/models/base_model";
import { omitWrongKinds } from "orvela_mobile/models/field_kinds";
import { followLink } from "orvela_mobile/models/followLink";
import { getTexts } from "ov-components/Locales/getTexts";
import { setting as texts } from "ov-components/Locales/sections/orvela_mobile/models/setting";
import { template } from "ov-components/Locales/template";

export type SettingValue = string | number | boolean | null;

/** One value to choose. */
export interface SettingOption {
  value: string | number | boolean;
  label: string;
  id?: string | number;
  header?: boolean;
  info?: boolean;
  isVantor?: boolean;
  /** Asked before an on/off setting is switched to this option. */
  dialog_message?: string;
  /** The question suggests to leave things as they are. */
  cancel_by_default?: boolean;
}

interface SettingAttributes {
  id?: string;
  /** What it sets, such as "fan_mode"; a device has one of each type. */
  type?: string;
  title?: string;
  value?: SettingValue;
  options?: SettingOption[];
  /** The values to choose from, and their names at the same positions. */
  values?: SettingValue[];
  labels?: string[];
}

interface ChangeDescriptions {
  past: string;
  presentParticiple: string;
  failure: string;
}

/** One setting of a device. */
export class Setting extends BaseModel<SettingAttributes> {
  static override isEphemeral = true;

  override onParse(reply: object): Partial<SettingAttributes> {
    const { current_value, ...attributes } = omitWrongKinds(super.onParse(reply)) as SettingAttributes & {
      current_value?: SettingValue;
    };
    return current_value === undefined ? attributes : { ...attributes, value: current_value };
  }

  getName(): string | undefined {
    return this.get("title");
  }

  /** Some records have the values and labels only. */
  getOptions(): SettingOption[] {
    const { options, values = [], labels = [] } = this.attributes;
    return options ?? values.map((value, i) => ({ value: value ?? "", label: labels[i] ?? "" }));
  }

  getValueName(value = this.get("value")): string | undefined {
    return this.getOptions().find((option) => String(option.value) === String(value))?.label;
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

  /** Shows the new value at once; rejects when the device doesn't have it in the end. */
  async saveValue(
    newValue: SettingValue,
    parentDevice: NamedResource,
    ids: string[] | null = null,
  ): Promise<void> {
    const descriptions = this.getDescriptionsForChange(newValue);
    const link = { href: this.url(), method: "POST" };
    const data = { value: String(newValue), ids };
    const { outbox } = parentDevice;
    const wish = this.wish({ value: newValue });
    await followLink(this, link, { data, maxRequestsCount: 30, wish, outbox })
      .then(() => parentDevice.fetch())
      .catch(() => {});
    Dispatch("DEMO_MODE_EVENT", parentDevice, descriptions.past);
    // The server may send the value back in another form, such as "true" for true.
    if (String(this.get("value")) !== String(newValue)) throw new Error(descriptions.failure);
  }
}
