import { Divider } from "ov-components/ItemList";
import type { valueType } from "ov-components/Select/SelectDialog";
import { Fragment } from "react";
import { SettingBooleanField } from "./SettingBooleanField";
import { SettingSelectField } from "./SettingSelectField";
import { isSettingBoolean, type Setting } from "./setting";

export type { Setting, SettingOption } from "./setting";
export { SettingSelectField };

interface SettingListProps {
  settings?: Setting[];
  /** Called with true or false for a toggle. The row shows the new value once the parent passes it back. */
  onChange: (setting: Setting, value: valueType) => void;
}

/** Shows each setting as a row: with a toggle if its only options are on and off, else with a select field. */
export function SettingList({ settings = [], onChange }: SettingListProps) {
  return (
    <div data-component-name="SettingList" style={{ fontSize: "0.85em" }}>
      {settings.map((setting, index) => (
        <Fragment key={setting.id}>
          {isSettingBoolean(setting) ? (
            <SettingBooleanField setting={setting} onChange={(isOn) => onChange(setting, isOn)} />
          ) : (
            <SettingSelectField {...setting} onChange={(_, value) => onChange(setting, value)} />
          )}
          {index < settings.length - 1 && <Divider />}
        </Fragment>
      ))}
    </div>
  );
}
