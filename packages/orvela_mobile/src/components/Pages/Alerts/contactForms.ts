/** Creates the forms for contacts and push notifications. */
import type { BaseModel } from "orvela_mobile/models/base_model";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { requestLink } from "orvela_mobile/models/requestLink";
import { Schema, type SchemaField } from "orvela_mobile/models/schema";
import { Url } from "orvela_mobile/url";

/** The fields that only contacts have. The form for push notifications only has the fields for the kinds of alerts. */
const CONTACT_DETAILS = ["name", "email", "phone"];

/** Loads the form for people who are notified of alerts. The initial values are the settings for push notifications. */
export async function fetchContactSchema(): Promise<Schema> {
  const schema = Schema.at(`${LocalSettings.getHost()}/mobile/contacts`);
  await schema.fetch();
  return schema;
}

/** Creates the form of a contact, or of a new contact if `contact` is undefined. */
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
