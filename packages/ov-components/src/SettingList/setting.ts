import type { Option, valueType } from "ov-components/Select/SelectDialog";

export interface SettingOption extends Option {
  /** A question that the user must confirm before an on/off setting is switched to this option. */
  dialogMessage?: string;
  /** Highlights "Cancel" in the question, instead of the button that confirms the change. */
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
  /** Gives the value more space in the row, as in the commercial edition. */
  isVantor?: boolean;
  showConfirmationDialog?: (confirmation: Confirmation) => void;
}

const ON = ["true", "on"];
const OFF = ["false", "off"];

/** Whether a value means "on". Servers send it as true, "true" or "on". */
export const isOnValue = (value?: valueType) => ON.includes(String(value).toLowerCase());
const isOffValue = (value?: valueType) => OFF.includes(String(value).toLowerCase());

/** Whether the setting can be shown as a toggle: it has exactly one option for on and one for off, in this order. */
export function isSettingBoolean({ options }: Setting): boolean {
  return options.length === 2 && isOnValue(options[0].value) && isOffValue(options[1].value);
}

export function findSwitchOption({ options }: Setting, isOn: boolean): SettingOption | undefined {
  return options.find(({ value }) => (isOn ? isOnValue(value) : isOffValue(value)));
}
