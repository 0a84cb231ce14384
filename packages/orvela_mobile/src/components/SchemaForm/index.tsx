import { adaptFieldRecord } from "orvela_mobile/components/SchemaFieldsForm/adaptFieldRecord";
import type { Schema } from "orvela_mobile/models/schema";
import { readServerFieldErrors, toastErrorsWithoutField } from "orvela_mobile/serverFieldErrors";
import { type FieldRecord, Form } from "ov-components/Form";
import { UserAgent } from "ov-components/UserAgent";
import { useLatest } from "ov-components/utils/useLatest";
import { type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from "react";
import { findSchemaErrors } from "./findSchemaErrors";

const isAndroid = UserAgent.isAndroid();

export interface SchemaFormHandle {
  scrollToFirstError: () => void;
}

interface SchemaFormProps {
  ref?: Ref<SchemaFormHandle>;
  schema: Schema;
  /** Otherwise only fields that the user has changed show their errors. */
  showAllErrors?: boolean;
  /** Comes after each drawing, before the layout effects of the owner. */
  onHasErrorsChanged?: (hasErrors: boolean) => void;
  onEnterPressed?: () => void;
  /** The focus has left a field, changed or not. */
  isDirty?: () => void;
}

/** Edits a schema in place: each change is in it at once, and its own rules judge it. */
export function SchemaForm(props: SchemaFormProps) {
  const { ref, schema, showAllErrors = false, onHasErrorsChanged, onEnterPressed, isDirty } = props;
  const [storedChanges, setChanges] = useState({ schema, names: new Set<string>() });
  const changes = storedChanges.schema === schema ? storedChanges : { schema, names: new Set<string>() };
  if (changes !== storedChanges) setChanges(changes);

  const wrapper = useRef<HTMLDivElement>(null);
  const fields = schema.getSchemaFields() as FieldRecord[];
  const errors = findSchemaErrors(schema, changes.names);
  const latestErrors = useLatest(errors);

  useLayoutEffect(() => onHasErrorsChanged?.(Object.keys(errors).length > 0));
  useEffect(() => {
    toastErrorsWithoutField(readServerFieldErrors(schema.getServerErrors()), schema.getSchemaFields());
  }, [schema]);
  useEffect(() => {
    if (showAllErrors) toastErrorsWithoutField(latestErrors.current, schema.getSchemaFields());
  }, [schema, showAllErrors, latestErrors]);
  useImperativeHandle(
    ref,
    () => ({
      scrollToFirstError() {
        const [name] = Object.keys(latestErrors.current);
        if (name !== undefined) wrapper.current?.querySelector(`#${CSS.escape(name)}`)?.scrollIntoView();
      },
    }),
    [latestErrors],
  );

  function change(name: string, value: unknown) {
    schema.set({ [name]: value });
    setChanges((current) => ({ ...current, names: new Set(current.names).add(name) }));
  }

  const shownFields = fields.map((field): FieldRecord => {
    const value = schema.get(field.name);
    const [error] = (showAllErrors || changes.names.has(field.name) ? errors[field.name] : undefined) ?? [];
    return {
      ...adaptFieldRecord(field, value),
      value,
      ...(error !== undefined && { error }),
    };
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
