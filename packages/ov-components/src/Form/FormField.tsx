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
import { FormError } from "ov-components/FormError";
import type { ComponentType } from "react";

type FormFieldProps = (FieldRecord | HeadingRecord) & FieldCallbacks;

/**
 * The component for each type of form field. The properties of the field's record are passed to the component as
 * props.
 */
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

/** Types of fields whose component doesn't show errors, so that `FormField` has to show them. */
const FRAMED_TYPES = ["color", "range", "setpoints"];

/** Shows a field of any type. */
export function FormField(props: FormFieldProps) {
  const { name, type, error } = props as FieldRecord;
  const known = Object.hasOwn(fieldComponents, type) ? fieldComponents[type] : GenericField;
  const Field = known as ComponentType<FormFieldProps>;
  const field = <Field {...props} />;

  return (
    <div id={name} data-field-name={name}>
      {FRAMED_TYPES.includes(type) ? <FormError error={error}>{field}</FormError> : field}
    </div>
  );
}
