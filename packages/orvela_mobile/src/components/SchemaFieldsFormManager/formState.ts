import type { Schema } from "orvela_mobile/models/schema";
import type { FieldErrors } from "orvela_mobile/serverFieldErrors";
import { type FieldValues, isOrphanedField } from "orvela_mobile/validateFields";
import type { FieldRecord } from "ov-components/Form";

export interface FormState {
  schema: Schema;
  fieldValues: FieldValues;
  /** Whether fields that nothing was entered into show their errors. */
  validateUnsetFields: boolean;
  serverErrors: FieldErrors;
  /** The fields that have filled themselves in: nobody has entered anything there that could be wrong. */
  defaultFields: readonly string[];
}

export function createFormState(schema: Schema, fieldValues: FieldValues = {}): FormState {
  return { schema, fieldValues, validateUnsetFields: false, serverErrors: {}, defaultFields: [] };
}

export const getFields = (schema: Schema) => schema.getSchemaFields() as FieldRecord[];

export function getShownFields({ schema, fieldValues }: FormState): FieldRecord[] {
  const fields = getFields(schema);
  return fields.filter((field) => !isOrphanedField(field, fields, fieldValues));
}

/** What the new value hides loses what was entered there. What the server refused in this field is history. */
export function enterValue(state: FormState, name: string, value: unknown, isDefault = false): FormState {
  const fieldValues = { ...state.fieldValues, [name]: value };
  const fields = getFields(state.schema);
  const hiddenFields = fields.filter((field) => isOrphanedField(field, fields, fieldValues));
  return {
    ...state,
    fieldValues: withoutKeys(
      fieldValues,
      hiddenFields.map((field) => field.name),
    ),
    defaultFields: [...state.defaultFields.filter((other) => other !== name), ...(isDefault ? [name] : [])],
    serverErrors: isDefault ? state.serverErrors : withoutKeys(state.serverErrors, [name]),
  };
}

function withoutKeys<Value>(record: Readonly<Record<string, Value>>, keys: readonly string[]) {
  return Object.fromEntries(Object.entries(record).filter(([key]) => !keys.includes(key)));
}
