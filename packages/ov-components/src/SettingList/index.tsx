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
  /** True or false for a toggle. The row shows the new value when the list is drawn with it. */
  onChange: (setting: Setting, value: valueType) => void;
}

/** Settings as rows: a toggle where on and off are all there is, else a choice. */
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
