import { type FieldErrors, getShownError } from "orvela_mobile/serverFieldErrors";
import type { FieldValues } from "orvela_mobile/validateFields";
import { type FieldRecord, Form, type HeadingRecord } from "ov-components/Form";
import { UserAgent } from "ov-components/UserAgent";
import { type ComponentProps, type Ref, useImperativeHandle, useRef } from "react";
import { adaptFieldRecord } from "./adaptFieldRecord";
import { scrollToField } from "./scrollToField";

const isAndroid = UserAgent.isAndroid();

export interface SchemaFieldsFormHandle {
  /** Scrolls to a field after the animation of new error messages. */
  scrollToField: (name: string) => void;
}

type FormCallbacks = Pick<
  ComponentProps<typeof Form>,
  "onChange" | "onSubmit" | "onBlur" | "onEnterPressed" | "autoFocusField"
>;

/** A heading that is inserted after the first `position` visible fields. */
export interface FormHeading {
  label: string;
  position: number;
}

interface SchemaFieldsFormProps extends FormCallbacks {
  ref?: Ref<SchemaFieldsFormHandle>;
  /** The visible fields. */
  fields: readonly FieldRecord[];
  fieldErrors: FieldErrors;
  fieldValues: FieldValues;
  heading?: FormHeading;
}

/** Shows the fields of a form that the server has defined. The parent keeps the values and errors. */
export function SchemaFieldsForm(props: SchemaFieldsFormProps) {
  const { ref, fields, fieldErrors, fieldValues, heading, ...callbacks } = props;
  const wrapper = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => ({ scrollToField: (name) => scrollToField(wrapper, name) }), []);

  const shownFields: (FieldRecord | HeadingRecord)[] = fields.map((field) => ({
    ...adaptFieldRecord(field, Object.hasOwn(fieldValues, field.name) ? fieldValues[field.name] : undefined),
    ...pickError(field, fieldErrors),
  }));
  if (heading) shownFields.splice(heading.position, 0, { type: "label", label: heading.label });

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
