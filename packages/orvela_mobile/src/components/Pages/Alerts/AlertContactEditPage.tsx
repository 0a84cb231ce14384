import { EditPageFrame } from "orvela_mobile/components/PageFrame/EditPageFrame";
import { SchemaForm } from "orvela_mobile/components/SchemaForm";
import { Store } from "orvela_mobile/flux_like/store";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { BaseModel } from "orvela_mobile/models/base_model";
import type { Schema } from "orvela_mobile/models/schema";
import { AlertContactsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/AlertContactsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { createContactForm, createPushForm } from "./contactForms";

interface AlertContactEditPageProps {
  schema: Schema;
  /** The contact to edit, "phones" for push notifications, or undefined for a new contact. */
  recipient: BaseModel | "phones" | undefined;
  onCommitted: () => Promise<unknown>;
}

/** The page for the data of a contact and the kinds of alerts of which they are notified. */
export function AlertContactEditPage({ schema, recipient, onCommitted }: AlertContactEditPageProps) {
  const { newContact, editContact, pushNotifications } = useTexts(texts);
  const [form] = usePageState("form", () =>
    recipient === "phones"
      ? createPushForm(schema, pushNotifications)
      : createContactForm(schema, recipient ? editContact : newContact, recipient),
  );
  return (
    <EditPageFrame
      name="AlertContactEditPage"
      schema={form}
      list={Store.session?.get("account")?.get("contacts")}
      onCommitted={onCommitted}
    >
      {(ref) => <SchemaForm ref={ref} schema={form} />}
    </EditPageFrame>
  );
}
