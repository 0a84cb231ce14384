import { SchemaFieldsForm, type SchemaFieldsFormHandle } from "orvela_mobile/components/SchemaFieldsForm";
import type { Schema } from "orvela_mobile/models/schema";
import {
  type FieldErrors,
  readServerFieldErrors,
  toastErrorsWithoutField,
} from "orvela_mobile/serverFieldErrors";
import {
  type FieldValidationResult,
  type FieldValues,
  getValueForField,
  isOrphanedField,
  validateFields,
} from "orvela_mobile/validateFields";
import type { FieldRecord } from "ov-components/Form";
import { useLatest } from "ov-components/utils/useLatest";
import { type ReactElement, type ReactNode, useRef, useState } from "react";

/** What a screen can do with its form. The three stay the same while the form is mounted. */
export interface SubmitHandlerArgument {
  /** Shows what the server refused, in any form that it sends it. Errors that it doesn't name go away. */
  setServerErrors: (serverErrors: unknown) => void;
  /** From the first failure on, fields that nothing was entered into show their errors too. */
  validateBeforeSubmit: () => FieldValidationResult;
  /** The values of all fields by name, hidden ones included. */
  getFieldValues: () => Record<string, unknown>;
}

interface SchemaFieldsFormManagerProps {
  schema: Schema;
  /** Places the form among the other parts of the screen. */
  children: (form: SubmitHandlerArgument & { schemaFieldsForm: ReactElement }) => ReactNode;
  onSubmitRequested?: (form: SubmitHandlerArgument) => void;
  /** Entered before, in an earlier step for example. */
  initialChanges?: FieldValues;
  title?: string;
  controllableThermostatsLabel?: string;
}

interface FormState {
  schema: Schema;
  fieldValues: FieldValues;
  validateUnsetFields: boolean;
  serverErrors: FieldErrors;
}

/** Keeps what is entered into a form apart from its schema, until the screen sends it. */
export function SchemaFieldsFormManager(props: SchemaFieldsFormManagerProps) {
  const { schema, children, onSubmitRequested, title, controllableThermostatsLabel } = props;
  const [storedState, setState] = useState(() => createState(props));
  const state = storedState.schema === schema ? storedState : createState(props);
  if (state !== storedState) setState(state);

  const { fieldValues, validateUnsetFields, serverErrors } = state;
  const fields = getFields(schema);
  const form = useRef<SchemaFieldsFormHandle>(null);
  const latestState = useLatest(state);
  const [operations] = useState(createOperations);

  function createOperations(): SubmitHandlerArgument {
    return {
      setServerErrors(given) {
        if (!form.current) return;
        const errors = readServerFieldErrors(given);
        const shown = getShownFields(latestState.current);
        setState((current) => ({ ...current, serverErrors: errors }));
        toastErrorsWithoutField(errors, shown);
        const [firstName] = Object.keys(errors);
        if (firstName !== undefined) form.current.scrollToField(firstName);
      },
      validateBeforeSubmit() {
        const { schema, fieldValues } = latestState.current;
        const result = validateFields(getFields(schema), fieldValues, { validateUnsetFields: true });
        if (result.nameOfFirstFieldWithError !== null) {
          setState((current) => ({ ...current, validateUnsetFields: true }));
          form.current?.scrollToField(result.nameOfFirstFieldWithError);
        }
        return result;
      },
      getFieldValues() {
        const { schema, fieldValues } = latestState.current;
        return Object.fromEntries(
          getFields(schema).map((field) => [field.name, getValueForField(field, fieldValues)]),
        );
      },
    };
  }

  const requestSubmit = () => onSubmitRequested?.(operations);
  const { errors } = validateFields(fields, fieldValues, { validateUnsetFields });
  const schemaFieldsForm = (
    <SchemaFieldsForm
      ref={form}
      fields={getShownFields(state)}
      fieldErrors={{ ...errors, ...serverErrors }}
      fieldValues={fieldValues}
      title={title}
      controllableThermostatsLabel={controllableThermostatsLabel}
      schema={schema}
      onChange={(name, value) => setState((current) => enterValue(current, name, value))}
      onSubmit={requestSubmit}
      onEnterPressed={requestSubmit}
    />
  );
  return children({ ...operations, schemaFieldsForm });
}

function createState({ schema, initialChanges = {} }: SchemaFieldsFormManagerProps): FormState {
  return { schema, fieldValues: initialChanges, validateUnsetFields: false, serverErrors: {} };
}

const getFields = (schema: Schema) => schema.getSchemaFields() as FieldRecord[];

function getShownFields({ schema, fieldValues }: FormState): FieldRecord[] {
  const fields = getFields(schema);
  return fields.filter((field) => !isOrphanedField(field, fields, fieldValues));
}

/** What a field hid with its new value loses what was entered there. */
function enterValue(state: FormState, name: string, value: unknown): FormState {
  const entered = { ...state.fieldValues, [name]: value };
  const fields = getFields(state.schema);
  const hiddenNames = fields.filter((field) => isOrphanedField(field, fields, entered)).map(getName);
  return {
    ...state,
    fieldValues: withoutKeys(entered, hiddenNames),
    serverErrors: withoutKeys(state.serverErrors, [name]),
  };
}

const getName = ({ name }: FieldRecord) => name;

function withoutKeys<Value>(record: Readonly<Record<string, Value>>, keys: readonly string[]) {
  return Object.fromEntries(Object.entries(record).filter(([key]) => !keys.includes(key)));
}
