import type { Option, valueType } from "ov-components/Select/SelectDialog";

export interface SettingOption extends Option {
  /** Asked before an on/off setting is switched to this option. */
  dialogMessage?: string;
  /** The question suggests to leave things as they are. */
  cancelByDefault?: boolean;
}

interface Confirmation {
  message: string;
  onConfirm: () => void;
  onCancel: () => void;
  cancelByDefault?: boolean;
}

export interface Setting {
  /** Unique within the list. */
  id: string | number;
  label: string;
  value?: valueType;
  options: SettingOption[];
  /** Leaves more room for the value. */
  isVantor?: boolean;
  showConfirmationDialog?: (confirmation: Confirmation) => void;
}

const ON = ["true", "on"];
const OFF = ["false", "off"];

/** Servers write on and off in several ways. */
export const isOnValue = (value?: valueType) => ON.includes(String(value).toLowerCase());
const isOffValue = (value?: valueType) => OFF.includes(String(value).toLowerCase());

/** Whether a toggle says it all: an option for on and one for off, in this order. */
export function isSettingBoolean({ options }: Setting): boolean {
  return options.length === 2 && isOnValue(options[0].value) && isOffValue(options[1].value);
}

export function findSwitchOption({ options }: Setting, isOn: boolean): SettingOption | undefined {
  return options.find(({ value }) => (isOn ? isOnValue(value) : isOffValue(value)));
}
