import { validateAttributes } from "orvela_mobile/framework/validatable";
import type { Schema } from "orvela_mobile/models/schema";
import { type FieldErrors, readServerFieldErrors } from "orvela_mobile/serverFieldErrors";

/** The server's errors, except for fields that the user has changed since the server's reply. */
export function findRefusals(schema: Schema, changedFields: ReadonlySet<string>): FieldErrors {
  const refused = Object.entries(readServerFieldErrors(schema.getServerErrors()));
  return Object.fromEntries(refused.filter(([name]) => !changedFields.has(name)));
}

/** The errors from the schema's validation rules. Raises no events, so it can be called during rendering. */
export function findBrokenRules(schema: Schema): FieldErrors {
  const { errors } = validateAttributes(schema, schema.validations ?? {}, schema.attributes);
  const nestedErrors = [...schema.getChildren()].map((child, index): [string, string[]] => [
    `children[${index}]`,
    Object.values(findBrokenRules(child)).flat(),
  ]);
  return { ...errors, ...Object.fromEntries(nestedErrors.filter(([, messages]) => messages.length > 0)) };
}
