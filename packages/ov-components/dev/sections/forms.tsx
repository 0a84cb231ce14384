import { ColorPicker } from "ov-components/ColorPicker";
import { FancyPin } from "ov-components/FancyPin";
import { type FieldRecord, Form } from "ov-components/Form";
import { IconFanOff, IconThermostat } from "ov-components/Icons";
import { type Setting, SettingList } from "ov-components/SettingList";
import { useState } from "react";
import { Samples as SampleRow } from "../Sample";

export const title = "Forms and settings";

const modes = [
  { value: "heat", label: "Heat" },
  { value: "cool", label: "Cool" },
];

const fields: FieldRecord[] = [
  { name: "name", type: "text", label: "Name" },
  {
    name: "password",
    type: "password",
    label: "Password",
    infoIcon: true,
    infoText: "At least 8 characters.",
  },
  { name: "email", type: "email", label: "Email", hasLeftLabel: true, value: "lobby@example.com" },
  { name: "phone", type: "tel", label: "Phone", error: "Phone is invalid", value: "555" },
  { name: "mode", type: "select", label: "Mode", options: modes, infoIcon: true, infoText: "Heat or cool." },
  { name: "fan", type: "select", label: "Fan", options: modes, placeholder: true, error: "Fan is required" },
  { name: "alerts", type: "boolean", label: "Tell me when the temperature leaves its limits" },
  {
    name: "terms",
    type: "boolean",
    appearance: "checkbox",
    labelPositionRight: true,
    labelHasLink: true,
    label: 'I accept the <a href="https://example.com">terms of use</a>',
    error: "Please accept the terms",
  },
  { name: "heading", type: "label", label: "Away from home" },
  { name: "start", type: "date", label: "From" },
  { name: "time", type: "time", label: "At" },
  {
    name: "speed",
    type: "range",
    label: "Fan speed",
    min: 0,
    max: 3,
    value: 1,
    stepValues: { 0: "Off", 1: "Low", 2: "Medium", 3: "High" },
    minButton: { label: "Off", icon: <IconFanOff /> },
  },
  {
    name: "setpoints",
    type: "setpoints",
    value: { heat: 68, cool: 75 },
    min_heat_setpoint: 40,
    max_heat_setpoint: 90,
    min_cool_setpoint: 50,
    max_cool_setpoint: 95,
    delta: 3,
    step: 1,
  },
  {
    name: "rooms",
    type: "multi",
    label: "Rooms",
    value: [1],
    error: "Choose at least two rooms",
    options: [
      { value: 1, label: "Lobby", icon: <IconThermostat /> },
      { value: 2, label: "Office", icon: <IconThermostat /> },
      { value: 3, label: "Store" },
    ],
  },
  { name: "light", type: "color", label: "Light", ranges: ["red"], red: 255, blue: 128 },
];

const settings: Setting[] = [
  {
    id: 1,
    label: "Automatic changeover",
    value: "on",
    options: [
      { value: "on", label: "On" },
      { value: "off", label: "Off" },
    ],
  },
  { id: 2, label: "Mode after a power failure", value: "heat", options: modes },
  { id: 3, label: "Second stage", options: modes },
];

/** Returns the field's record with the value that was entered. For a colour, each channel is a key of the record. */
function enter(field: FieldRecord, entered: unknown): FieldRecord {
  if (entered === undefined) return field;
  return field.type === "color" ? { ...field, ...(entered as object) } : { ...field, value: entered };
}

export function Samples() {
  const [values, setValues] = useState<Record<string, unknown>>({});
  const [chosen, setChosen] = useState<Record<string, Setting["value"]>>({});

  return (
    <>
      <SampleRow title="Form">
        <div style={{ width: "100%", maxWidth: 500, border: "1px solid lightgray" }}>
          <Form
            fields={fields.map((field) => enter(field, values[field.name]))}
            onChange={(name, value) => setValues((current) => ({ ...current, [name]: value }))}
          />
        </div>
      </SampleRow>
      <SampleRow title="Settings">
        <div style={{ width: "100%", maxWidth: 500 }}>
          <SettingList
            settings={settings.map((setting) => ({ ...setting, value: chosen[setting.id] ?? setting.value }))}
            onChange={({ id }, value) => setChosen((current) => ({ ...current, [id]: value }))}
          />
        </div>
      </SampleRow>
      <SampleRow title="Passcode">
        <div style={{ width: "100%", maxWidth: 500 }}>
          <FancyPin
            totalInputs={4}
            name="passcode"
            label="Passcode"
            values={[..."8306"]}
            onChange={() => {}}
          />
        </div>
      </SampleRow>
      <SampleRow title="Light of a lamp">
        <div style={{ width: "100%", maxWidth: 500 }}>
          <ColorPicker bulb showWarmCool showRGB red={255} blue={128} />
        </div>
      </SampleRow>
    </>
  );
}
