import { BooleanItem } from "ov-components/internal/BooleanItem";
import { useLatest } from "ov-components/utils/useLatest";
import { useReducer } from "react";
import { findSwitchOption, isOnValue, type Setting } from "./setting";

interface SettingBooleanFieldProps {
  setting: Setting;
  onChange: (isOn: boolean) => void;
}

export function SettingBooleanField({ setting, onChange }: SettingBooleanFieldProps) {
  // Redraws the toggle with its old value, which moves it back after the user has cancelled a change.
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  const latestOnChange = useLatest(onChange);

  function change(isOn: boolean) {
    const option = findSwitchOption(setting, isOn);
    if (!option) return;
    if (!option.dialogMessage || !setting.showConfirmationDialog) return onChange(isOn);
    setting.showConfirmationDialog({
      message: option.dialogMessage,
      // Calls the latest `onChange`, since the parent may have passed a new one before the user confirms the change.
      onConfirm: () => latestOnChange.current(isOn),
      onCancel: redraw,
      cancelByDefault: option.cancelByDefault,
    });
  }

  return (
    <div
      data-component-name="SettingBooleanField"
      data-component-prop-id={setting.id}
      style={{ padding: "8px 0" }}
    >
      <BooleanItem label={setting.label} value={isOnValue(setting.value)} onChange={change} />
    </div>
  );
}
