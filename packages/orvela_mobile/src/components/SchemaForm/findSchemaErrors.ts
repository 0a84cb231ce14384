import { validateAttributes } from "orvela_mobile/framework/validatable";
import type { Schema } from "orvela_mobile/models/schema";
import { type FieldErrors, readServerFieldErrors } from "orvela_mobile/serverFieldErrors";

/**
 * What holds the form back, in the order of its fields: what the server refused, until the user changes that
 * field, and what breaks the schema's own rules. Tells nobody, so that it can be asked while a view is drawn.
 */
export function findSchemaErrors(schema: Schema, changedFields: ReadonlySet<string>): FieldErrors {
  const refused = Object.entries(readServerFieldErrors(schema.getServerErrors()));
  const names = new Set(schema.getSchemaFields().map(({ name }) => name));
  return {
    ...findBrokenRules(schema),
    ...Object.fromEntries(refused.filter(([name]) => names.has(name) && !changedFields.has(name))),
  };
}

function findBrokenRules(schema: Schema): FieldErrors {
  const { errors } = validateAttributes(schema, schema.validations ?? {}, schema.attributes);
  const nested = { children: schema.getChildren(), childSchemas: schema.getChildSchemas() };
  const nestedErrors = Object.entries(nested).flatMap(([name, schemas]) =>
    [...schemas].map((child, index): [string, string[]] => [
      `${name}[${index}]`,
      Object.values(findBrokenRules(child)).flat(),
    ]),
  );
  return { ...errors, ...Object.fromEntries(nestedErrors.filter(([, messages]) => messages.length > 0)) };
}
