import type { FieldCallbacks, FieldRecord, HeadingRecord } from "ov-components/Form/fieldRecord";
import { BooleanField } from "ov-components/Form/fields/BooleanField";
import { GenericField } from "ov-components/Form/fields/GenericField";
import { SelectField } from "ov-components/Form/fields/SelectField";
import type { ComponentType } from "react";

type FormFieldProps = (FieldRecord | HeadingRecord) & FieldCallbacks;

/** Each reads the keys of its own type from the record, which comes from the server. */
const fieldComponents: Record<string, ComponentType<never>> = {
  boolean: BooleanField,
  select: SelectField,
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
