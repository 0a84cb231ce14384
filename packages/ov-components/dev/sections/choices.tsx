import { Button } from "ov-components/Button";
import { ButtonWithSelect } from "ov-components/ButtonWithSelect";
import { Checkbox } from "ov-components/Checkbox";
import { IconFanOn, IconPencil, IconRemove, IconThermostat } from "ov-components/Icons";
import { LabelWithButton } from "ov-components/LabelWithButton";
import { type Option, SelectDialog, type valueType } from "ov-components/Select/SelectDialog";
import { ThemedRadio } from "ov-components/ThemedComponents";
import { CollapsableSection } from "ov-components/Vantor/CollapsableSection";
import { useState } from "react";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Choices";

const MODES: Option[] = ["Heat", "Cool", "Auto", "Off"].map((mode) => ({ value: mode, label: mode }));
const GROUPED: Option[] = [
  { value: "floor1", label: "First floor", header: true },
  { value: "lobby", label: "Lobby" },
  { value: "kitchen", label: "Kitchen" },
  { value: "note", label: "Only rooms with a thermostat are listed.", info: true },
];
const LEVELS = [
  { value: "none", name: "None", description: "Everything can be changed on the thermostat." },
  { value: "low", name: "Low", description: "Only the setpoints can be changed on the thermostat." },
];

export function Samples() {
  const [isChecked, setIsChecked] = useState(true);
  const [level, setLevel] = useState("low");
  const boxes = [
    { name: "Tap it", checked: isChecked, onTap: () => setIsChecked(!isChecked) },
    { name: "Empty" },
    { name: "Partly", checked: true, indeterminate: true },
    { name: "Disabled", disabled: true },
    { name: "Disabled, checked", disabled: true, checked: true },
  ];
  return (
    <>
      <SampleRow title="Checkbox">
        {boxes.map(({ name, ...box }) => (
          <Sample key={name} name={name}>
            <Checkbox aria-label={name} {...box} />
          </Sample>
        ))}
      </SampleRow>
      <SampleRow title="Radio">
        <Sample name="Checked">
          <ThemedRadio aria-label="Checked" checked />
        </Sample>
        <Sample name="Not checked">
          <ThemedRadio aria-label="Not checked" checked={false} />
        </Sample>
        <Sample name="Disabled">
          <ThemedRadio aria-label="Disabled" checked disabled />
        </Sample>
      </SampleRow>
      <SampleRow title="Select">
        <SelectSample name="SelectDialog" options={MODES} />
        <SelectSample name="With headings" options={GROUPED} />
        <ModeSample />
      </SampleRow>
      <SampleRow title="Collapsable sections">
        <Sample name="Pick one" wide>
          {LEVELS.map(({ value, ...child }) => (
            <CollapsableSection
              key={value}
              child={child}
              value={value}
              checked={value === level}
              onClick={setLevel}
              open
            />
          ))}
        </Sample>
      </SampleRow>
      <SampleRow title="Label with buttons">
        <Sample name="A contact" wide>
          <LabelWithButton
            label="Front desk"
            description="E-mail: desk@example.com"
            iconEdit={<IconPencil style={{ marginRight: 4 }} />}
            editButtonLabel="Edit"
            iconDelete={<IconRemove style={{ marginRight: 4 }} />}
            deleteButtonLabel="Delete"
          />
        </Sample>
      </SampleRow>
    </>
  );
}

function SelectSample({ name, options }: { name: string; options: Option[] }) {
  const [isOpen, setIsOpen] = useState(false);
  const [value, setValue] = useState<valueType>(options[1].value);
  const close = () => setIsOpen(false);
  return (
    <Sample name={name}>
      <Button theme="ghost" onTap={() => setIsOpen(true)}>
        {options.find((option) => option.value === value)?.label}
      </Button>
      <SelectDialog
        options={options}
        value={value}
        open={isOpen}
        onBackgroundTapped={close}
        onRequestClose={close}
        onOptionTapped={(option) => {
          setValue(option.value);
          close();
        }}
      />
    </Sample>
  );
}

function ModeSample() {
  const [isOpen, setIsOpen] = useState(false);
  const [mode, setMode] = useState(MODES[0]);
  return (
    <Sample name="ButtonWithSelect">
      <ButtonWithSelect
        icon={mode.value === "Off" ? <IconThermostat /> : <IconFanOn />}
        label={String(mode.label)}
        isOpen={isOpen}
        toggleOpen={() => setIsOpen(!isOpen)}
        selectOption={(option) => {
          setMode(option);
          setIsOpen(false);
        }}
        selectProps={{ options: MODES, value: mode.value }}
      />
    </Sample>
  );
}
