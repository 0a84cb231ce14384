import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { reloadAndGoBack } from "orvela_mobile/components/Routing/reloadAndGoBack";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { SwitchWith404 } from "orvela_mobile/components/Routing/SwitchWith404";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import type { BaseModel } from "orvela_mobile/models/base_model";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { Schema } from "orvela_mobile/models/schema";
import { PlatformInterface } from "orvela_mobile/platform";
import { AlertContactEditPage } from "./AlertContactEditPage";
import { AlertContactsPage } from "./AlertContactsPage";
import { AlertListPage } from "./AlertListPage";
import { deleteContact, fetchContactSchema } from "./contactForms";

/** Replaces the index of a contact when the settings for push notifications are edited. */
const PHONES = -1;

/** The pages for alerts, and for the people who are notified of them. */
export const Alerts = () => <SwitchWith404 routes={routes} />;

const routes = [
  defineRoute({
    path: "/app/alerts",
    render() {
      const alerts = Store.session?.get("alerts");
      const managesAccount = !Store.appState?.inDemoMode && !LocalSettings.isEnabledByAuthPin();
      return (
        alerts && <AlertListPage alerts={alerts} openContacts={managesAccount ? openContacts : undefined} />
      );
    },
  }),
  defineRoute({
    path: "/app/alerts/users",
    render({ schema }) {
      const contacts = getContacts();
      const edit = (index: number) => history.push("/app/alerts/users/edit", { index, schema });
      const canTellPhones =
        PlatformInterface.isMobilePlatform() && Store.session?.get("canReceiveNotification");
      return (
        contacts && (
          <AlertContactsPage
            contacts={contacts}
            reload={() => reloadContacts(schema)}
            onEdit={edit}
            onDelete={(contact) => removeContact(schema, contact)}
            onEditPushNotifications={canTellPhones ? () => edit(PHONES) : undefined}
          />
        )
      );
    },
  }),
  defineRoute({
    path: "/app/alerts/users/edit",
    render: ({ index, schema }) => (
      <AlertContactEditPage
        schema={schema}
        recipient={index === PHONES ? "phones" : getContacts()?.at(index)}
        onCommitted={() => reloadAndGoBack(() => reloadContacts(schema))}
      />
    ),
  }),
];

const getContacts = () => Store.session?.get("account")?.get("contacts");

const openContacts = () =>
  openOnceRead(fetchContactSchema, (schema) => history.push("/app/alerts/users", { schema }));

function removeContact(schema: Schema, contact: BaseModel) {
  Dispatch("RUN_PROMISE_WITH_SPINNER", async () => {
    try {
      await deleteContact(schema, contact);
      getContacts()?.remove(contact);
    } catch (failure) {
      // Loads the contacts again, since the contact may be gone although the request has failed: another phone may have
      // deleted the contact, or only the reply was lost.
      reloadContacts(schema);
      throw failure;
    }
  });
}

async function reloadContacts(schema: Schema): Promise<boolean> {
  const account = Store.session?.get("account")?.fetch({ quiet: true });
  const [contacts] = await Promise.allSettled([account, schema.fetch({ quiet: true })]);
  return contacts.status === "fulfilled";
}
