import type { Schema } from "orvela_mobile/models/schema";
import type { FieldErrors } from "orvela_mobile/serverFieldErrors";
import { type FieldValues, isOrphanedField } from "orvela_mobile/validateFields";
import type { FieldRecord } from "ov-components/Form";

export interface FormState {
  schema: Schema;
  fieldValues: FieldValues;
  /** Whether errors are also shown for fields into which nothing was entered. */
  validateUnsetFields: boolean;
  serverErrors: FieldErrors;
  /** The fields that have set their initial value by themselves, and whose errors aren't shown yet. */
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

/**
 * Stores an entered value. Removes the values of fields that are now hidden, and the server's error for the changed
 * field.
 */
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
