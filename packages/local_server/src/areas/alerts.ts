/** Alerts, and the contacts who are notified of them. */
import { type Account, find, listDevices, nextId } from "../account";
import { defineArea } from "../area";
import type { Device } from "../devices/device";
import { collectionLink, type Links } from "../links";
import { type FormField, takeValues } from "../offer_form";
import { type Call, on } from "../router";

declare module "../account" {
  interface Account {
    alerts: Alert[];
    contacts: Contact[];
    /** The kinds of alerts for which the user's phones get push notifications. */
    pushedAlerts: string[];
  }
}

interface Alert {
  id: number;
  message: string;
  created_at: string;
  acknowledged: boolean;
}

interface Contact {
  id: number;
  name: string;
  email?: string;
  phone?: string;
  alerts: string[];
}

const HOUR = 3_600_000;

defineArea({
  start: () => ({
    alerts: [
      createAlert(2, "Cold Storage in Harbor Warehouse: 61° is above the limit of 60°", 2),
      createAlert(1, "Back Office in Main Street Store has lost its connection", 26),
    ],
    contacts: [
      { id: 1, name: "Kim Osei", email: "kim@example.com", alerts: ["temperature", "connection"] },
      { id: 2, name: "Night Watch", phone: "217 555 0134", alerts: ["alarm"] },
    ],
    pushedAlerts: ["temperature", "alarm"],
  }),
  links: {
    session: (account) => ({ child: listAlerts(account) }),
    account: ({ contacts }) => ({ child: { href: "/mobile/contacts", data: contacts } }),
  },
  hint: () => "Alerts: turning on the Stock Room Alarm raises one",
});

const createAlert = (id: number, message: string, hoursAgo = 0): Alert => ({
  id,
  message,
  created_at: new Date(Date.now() - hoursAgo * HOUR).toISOString(),
  acknowledged: false,
});

/** Adds an alert about a device to the account. */
export function raiseAlert(account: Account, device: Device, event: string): void {
  const building = account.buildings.find((each) =>
    listDevices({ ...account, buildings: [each] }).includes(device),
  );
  const message = `${device.name} in ${building?.name} ${event}`;
  account.alerts.unshift(createAlert(nextId(account.alerts), message));
}

function listAlerts({ alerts }: Account) {
  const links: Links = {
    acknowledge: { href: "/mobile/alerts/acknowledge", method: "POST" },
    clear_all: { href: "/mobile/alerts", method: "DELETE" },
  };
  return collectionLink("alert", "/mobile/alerts", alerts.map(describe), links);
}

const describe = (alert: Alert) => {
  const href = `/mobile/alerts/${alert.id}`;
  return { ...alert, _links: { self: { href }, clear: { href, method: "DELETE" } } };
};

on("GET /mobile/alerts", ({ account }) => listAlerts(account).data);

on("POST /mobile/alerts/acknowledge", ({ account }) => {
  for (const alert of account.alerts) alert.acknowledged = true;
  return {};
});

on("DELETE /mobile/alerts", ({ account }) => {
  account.alerts = [];
  return {};
});

on("DELETE /mobile/alerts/:alert", ({ account, params }) => {
  const cleared = find(account.alerts, ({ id }) => id === Number(params.alert), "alert");
  account.alerts = account.alerts.filter((alert) => alert !== cleared);
  return {};
});

const kinds: FormField = {
  name: "alerts",
  label: "Alerts",
  type: "multi",
  options: [
    { value: "temperature", label: "Temperature limits" },
    { value: "connection", label: "Lost connections" },
    { value: "alarm", label: "Alarms" },
  ],
};

const contactFields: FormField[] = [
  { name: "name", label: "Name", type: "text", required: true, maxLength: 40 },
  { name: "email", label: "Email Address", type: "email", patternType: "email" },
  { name: "phone", label: "Phone Number", type: "tel" },
  kinds,
];

const findContact = ({ account, params }: Call) =>
  find(account.contacts, ({ id }) => id === Number(params.contact), "contact");

function takeContact({ body }: Call, accept: (values: Omit<Contact, "id">) => void) {
  return takeValues(contactFields, body, (values) => {
    if (!values.email && !values.phone) {
      return { serverErrors: { email: ["Enter an email address or a phone number"] } };
    }
    accept({ ...values, alerts: values.alerts ?? [] });
  });
}

// Returns the form for adding a person who is notified of alerts. Initially it selects the kinds of alerts for which the
// account gets push notifications.
on("GET /mobile/contacts", ({ account }) => ({
  fields: contactFields.map((field) => (field === kinds ? { ...field, value: account.pushedAlerts } : field)),
  _links: { self: { href: "/mobile/contacts" } },
}));

on("POST /mobile/contacts", (call) => {
  const { contacts } = call.account;
  return takeContact(call, (values) => contacts.push({ ...values, id: nextId(contacts) }));
});

on("PUT /mobile/contacts/:contact", (call) => {
  const contact = findContact(call);
  return takeContact(call, (values) => Object.assign(contact, values));
});

on("DELETE /mobile/contacts/:contact", (call) => {
  const contact = findContact(call);
  call.account.contacts = call.account.contacts.filter((other) => other !== contact);
  return {};
});

on("PUT /mobile/contacts/push_notifications", ({ account, body }) => {
  account.pushedAlerts = body.alerts ?? [];
  return {};
});
