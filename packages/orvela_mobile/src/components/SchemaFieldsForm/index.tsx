import type { Schema } from "orvela_mobile/models/schema";
import { type FieldErrors, getShownError } from "orvela_mobile/serverFieldErrors";
import type { FieldValues } from "orvela_mobile/validateFields";
import { type FieldRecord, Form, type HeadingRecord } from "ov-components/Form";
import { UserAgent } from "ov-components/UserAgent";
import { type ComponentProps, type Ref, useImperativeHandle, useRef } from "react";
import { adaptFieldRecord } from "./adaptFieldRecord";
import { scrollToField } from "./scrollToField";

const isAndroid = UserAgent.isAndroid();

export interface SchemaFieldsFormHandle {
  /** Scrolls when newly shown errors have opened. */
  scrollToField: (name: string) => void;
}

type FormCallbacks = Pick<
  ComponentProps<typeof Form>,
  "onChange" | "onSubmit" | "onBlur" | "onEnterPressed" | "autoFocusField"
>;

interface SchemaFieldsFormProps extends FormCallbacks {
  ref?: Ref<SchemaFieldsFormHandle>;
  /** Those to show. */
  fields: readonly FieldRecord[];
  fieldErrors: FieldErrors;
  fieldValues: FieldValues;
  /** With a title the thermostats that a phone may control stand below a heading of their own. */
  title?: string;
  controllableThermostatsLabel?: string;
  schema?: Schema;
}

/** Shows the fields of a server's form with the values and errors that its owner keeps. */
export function SchemaFieldsForm(props: SchemaFieldsFormProps) {
  const { ref, fields, fieldErrors, fieldValues, title, controllableThermostatsLabel, schema, ...callbacks } =
    props;
  const wrapper = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => ({ scrollToField: (name) => scrollToField(wrapper, name) }), []);

  const shownFields: (FieldRecord | HeadingRecord)[] = fields.map((field) => ({
    ...adaptFieldRecord(field, Object.hasOwn(fieldValues, field.name) ? fieldValues[field.name] : undefined),
    ...pickError(field, fieldErrors),
  }));
  if (title) {
    const position = schema?.get("phone_carrier_id") ? 3 : 4;
    shownFields.splice(position, 0, { type: "label", label: controllableThermostatsLabel ?? "" });
  }

  return (
    <div ref={wrapper} data-component-name="SchemaFieldsForm">
      <Form {...callbacks} fields={shownFields} shouldScrollIntoView={isAndroid} />
    </div>
  );
}

function pickError({ name }: FieldRecord, fieldErrors: FieldErrors) {
  const error = getShownError(fieldErrors, name);
  return error === undefined ? {} : { error };
}
