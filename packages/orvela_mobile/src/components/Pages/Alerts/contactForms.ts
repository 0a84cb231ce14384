/** What the service takes about the people whom it tells of alerts. */
import type { BaseModel } from "orvela_mobile/models/base_model";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { requestLink } from "orvela_mobile/models/requestLink";
import { Schema, type SchemaField } from "orvela_mobile/models/schema";
import { Url } from "orvela_mobile/url";

/** Besides these a contact has the kinds of alert that it is told of, which the phones of the account have too. */
const CONTACT_DETAILS = ["name", "email", "phone"];

/** The fields of a contact. Their values are those of the account's phones. */
export async function fetchContactSchema(): Promise<Schema> {
  const schema = Schema.at(`${LocalSettings.getHost()}/mobile/contacts`);
  await schema.fetch();
  return schema;
}

/** Without a contact: the form of a new one. */
export function createContactForm(schema: Schema, title: string, contact?: BaseModel): Schema {
  const fields = schema.getSchemaFields().map((field) => ({
    ...field,
    value: contact?.get(field.name),
    hasLeftLabel: CONTACT_DETAILS.includes(field.name),
  }));
  return createForm(
    title,
    fields,
    contact ? toChange(schema, contact) : { href: schema.url(), method: "POST" },
  );
}

export function createPushForm(schema: Schema, title: string): Schema {
  const fields = schema.getSchemaFields().filter(({ name }) => !CONTACT_DETAILS.includes(name));
  const href = Url.withAdditionalPath(schema.url() ?? "", "push_notifications");
  return createForm(title, fields, { href, method: "PUT" });
}

export const deleteContact = (schema: Schema, contact: BaseModel) =>
  requestLink({ ...toChange(schema, contact), method: "DELETE" });

const toChange = (schema: Schema, contact: BaseModel) => ({
  href: Url.withAdditionalPath(schema.url() ?? "", String(contact.get("id"))),
  method: "PUT",
});

const createForm = (title: string, fields: SchemaField[], commit: object) =>
  new Schema({ title, fields, _links: { commit } }, { parse: true });
