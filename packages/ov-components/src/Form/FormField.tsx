import type { FieldCallbacks, FieldRecord, HeadingRecord } from "ov-components/Form/fieldRecord";
import { BooleanField } from "ov-components/Form/fields/BooleanField";
import { ColorPickerField } from "ov-components/Form/fields/ColorPickerField";
import { DateTimeField } from "ov-components/Form/fields/DateTimeField";
import { GenericField } from "ov-components/Form/fields/GenericField";
import { LabelField } from "ov-components/Form/fields/LabelField";
import { MultiSelectField } from "ov-components/Form/fields/MultiSelectField";
import { SelectField } from "ov-components/Form/fields/SelectField";
import { SliderField } from "ov-components/Form/fields/SliderField";
import { ThermostatSetpointField } from "ov-components/Form/fields/ThermostatSetpointField";
import type { ComponentType } from "react";

type FormFieldProps = (FieldRecord | HeadingRecord) & FieldCallbacks;

/** Each reads the keys of its own type from the record, which comes from the server. */
const fieldComponents: Record<string, ComponentType<never>> = {
  boolean: BooleanField,
  color: ColorPickerField,
  date: DateTimeField,
  label: LabelField,
  multi: MultiSelectField,
  range: SliderField,
  select: SelectField,
  setpoints: ThermostatSetpointField,
  time: DateTimeField,
};

/** A field of any type, in an element that is found by the field's name. */
export function FormField(props: FormFieldProps) {
  const { name, type } = props;
  const known = Object.hasOwn(fieldComponents, type) ? fieldComponents[type] : GenericField;
  const Field = known as ComponentType<FormFieldProps>;

  return (
    <div id={name} data-field-name={name}>
      <Field {...props} />
    </div>
  );
}
