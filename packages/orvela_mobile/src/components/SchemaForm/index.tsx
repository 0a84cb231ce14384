import { adaptFieldRecord } from "orvela_mobile/components/SchemaFieldsForm/adaptFieldRecord";
import { scrollToField } from "orvela_mobile/components/SchemaFieldsForm/scrollToField";
import type { SubmittableForm } from "orvela_mobile/components/SubmittableForm";
import type { Schema } from "orvela_mobile/models/schema";
import {
  type FieldErrors,
  getShownError,
  readServerFieldErrors,
  toastErrorsWithoutField,
} from "orvela_mobile/serverFieldErrors";
import { type FieldRecord, Form } from "ov-components/Form";
import { UserAgent } from "ov-components/UserAgent";
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import { findBrokenRules, findRefusals } from "./findSchemaErrors";

const isAndroid = UserAgent.isAndroid();

interface SchemaFormProps {
  ref?: Ref<SubmittableForm>;
  schema: Schema;
  onEnterPressed?: () => void;
  /** Called when a field loses the focus, or when a field without the focus changes. */
  isDirty?: () => void;
}

/** Shows a form that the server has defined. Each change is written directly to `schema`, which also validates it. */
export function SchemaForm({ ref, schema, onEnterPressed, isDirty }: SchemaFormProps) {
  const [storedEdits, setEdits] = useState(() => startEdits(schema));
  const edits = storedEdits.schema === schema ? storedEdits : startEdits(schema);
  if (edits !== storedEdits) setEdits(edits);
  const { changedFields, showsAllErrors } = edits;
  const wrapper = useRef<HTMLDivElement>(null);

  useEffect(() => {
    toastErrorsWithoutField(readServerFieldErrors(schema.getServerErrors()), schema.getSchemaFields());
  }, [schema]);

  useImperativeHandle(ref, () => {
    const showAll = (errors: FieldErrors) => {
      toastErrorsWithoutField(errors, schema.getSchemaFields());
      const [firstName] = Object.keys(errors);
      if (firstName !== undefined) scrollToField(wrapper, firstName);
    };
    return {
      prepareSubmit() {
        const errors = findBrokenRules(schema);
        if (Object.keys(errors).length === 0) return true;
        setEdits((current) => ({ ...current, showsAllErrors: true }));
        showAll(errors);
        return false;
      },
      setServerErrors(serverErrors) {
        const errors = readServerFieldErrors(serverErrors);
        schema.setServerErrors(errors);
        setEdits({ ...startEdits(schema), showsAllErrors: true });
        showAll(errors);
      },
    };
  }, [schema]);

  function change(name: string, value: unknown, isDefault?: true) {
    schema.set({ [name]: value });
    const added = isDefault ? [] : [name];
    setEdits((current) => ({ ...current, changedFields: new Set([...current.changedFields, ...added]) }));
    if (!isDefault && !hasFocus(name)) isDirty?.();
  }

  const errors = { ...findBrokenRules(schema), ...findRefusals(schema, changedFields) };
  const shownFields = (schema.getSchemaFields() as FieldRecord[]).map((field): FieldRecord => {
    const value = schema.get(field.name);
    const isJudged = showsAllErrors || changedFields.has(field.name);
    const error = isJudged ? getShownError(errors, field.name) : undefined;
    return { ...adaptFieldRecord(field, value), value, ...(error !== undefined && { error }) };
  });

  return (
    <div ref={wrapper} data-component-name="SchemaForm">
      <Form
        fields={shownFields}
        onChange={change}
        onBlur={isDirty}
        onEnterPressed={onEnterPressed}
        shouldScrollIntoView={isAndroid}
      />
    </div>
  );
}

/** Whether a field has the focus. While the user chooses an option, the list of options has the focus instead. */
const hasFocus = (name: string) =>
  document.activeElement?.closest<HTMLElement>("[data-field-name]")?.dataset.fieldName === name;

/**
 * Returns the state of a form that nobody has edited yet. Only changed fields show errors until a submission has
 * failed.
 */
const startEdits = (schema: Schema) => ({
  schema,
  changedFields: new Set<string>(),
  showsAllErrors: false,
});
