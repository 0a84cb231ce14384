/** The phones and browsers that may use the account. The app calls them users. */
import { type Account, find } from "../account";
import { defineArea } from "../area";
import { collectionLink } from "../links";
import { type FormField, offerForm } from "../offer_form";
import { type Call, on } from "../router";

declare module "../account" {
  interface Account {
    phones: Phone[];
  }
}

export interface Phone {
  phone_id: string;
  /** The key with which the phone authenticates. */
  api_key: string;
  name: string;
  platform?: string;
  manufacturer?: string;
  os_version?: string;
  app_version?: string;
  is_activated: boolean;
  is_activated_by_activation_code?: 0 | 1;
  /** A code that the user enters on a phone to sign in. */
  activation_key?: string;
  /** The id of the device on which the activation key was entered. */
  device_uuid?: string;
  can_manage_locks: boolean;
  email?: string;
  telephone?: string;
  thermostat_ids?: number[];
}

/** The initial values for a new user, who hasn't signed in on a phone yet. */
const invited = { platform: "", is_activated: false, is_activated_by_activation_code: undefined };

defineArea({
  start() {
    const account = { phones: [] };
    addPhone(account, {
      name: "Robin's Tablet",
      platform: "android",
      manufacturer: "Halden",
      os_version: "14",
      app_version: "5.2.0",
    });
    addPhone(account, { ...invited, name: "Night Shift", activation_key: "502044179033" });
    return account;
  },
  links: {
    session: ({ phones }) => ({
      child: collectionLink("phone", "/mobile/phones", phones.map(describe), {
        "child-schema": newPhoneForm(),
      }),
    }),
  },
  hint({ phones }) {
    const user = phones.find(({ activation_key }) => activation_key);
    return `Users: "${user?.name}" waits for a phone, activated with ${user?.activation_key}`;
  },
});

/** Adds a user, by default with the values of a browser that has just signed in. `known` overrides the defaults. */
export function addPhone(account: Pick<Account, "phones">, known: Partial<Phone> = {}): Phone {
  const ids = account.phones.map(({ phone_id }) => Number(phone_id));
  const phone: Phone = {
    phone_id: String(Math.max(1000, ...ids) + 1),
    api_key: `key-${crypto.randomUUID()}`,
    platform: "browser",
    is_activated: true,
    is_activated_by_activation_code: 0,
    can_manage_locks: true,
    ...known,
    name: known.name ?? "Phone",
  };
  account.phones.push(phone);
  return phone;
}

const describe = ({ api_key: _, activation_key: __, ...phone }: Phone) => ({
  ...phone,
  can_activate: phone.is_activated_by_activation_code !== 0,
  _links: { self: { href: `/mobile/phones/${phone.phone_id}` }, edit: editForm({ phone: phone.phone_id }) },
});

const findPhone = ({ account, params }: Call) =>
  find(account.phones, ({ phone_id }) => phone_id === params.phone, "user");

const fieldsOf = ({ account }: Call, phone?: Phone): FormField[] => [
  { name: "name", label: "Name", type: "text", value: phone?.name ?? "", required: true, maxLength: 40 },
  { name: "email", label: "Email Address", type: "email", value: phone?.email, patternType: "email" },
  { name: "telephone", label: "Phone Number", type: "tel", value: phone?.telephone },
  {
    name: "can_manage_locks",
    label: "Manage locks",
    type: "boolean",
    value: phone?.can_manage_locks ?? false,
  },
  {
    name: "thermostat_ids",
    label: "Thermostats",
    type: "multi",
    value: phone?.thermostat_ids ?? [],
    options: account.buildings[0].devices
      .flatMap((device) => device.members ?? device)
      .filter(({ type }) => type === "vvk_thermostat")
      .map(({ id, name }) => ({ value: id, label: name })),
  },
];

function refuseTakenName({ name }: Partial<Phone>, { account }: Call, phone?: Phone) {
  if (!account.phones.some((other) => other !== phone && other.name === name)) return undefined;
  return { serverErrors: { name: ["There is another user with this name"] } };
}

const newPhoneForm = offerForm({
  path: "/mobile/phones/new",
  commitTo: "POST /mobile/phones",
  title: "New User",
  fields: (call) => fieldsOf(call),
  commit: (values, call) =>
    refuseTakenName(values, call) ?? describe(addPhone(call.account, { ...invited, ...values })),
});

const editForm = offerForm({
  path: "/mobile/phones/:phone/edit",
  commitTo: "PUT /mobile/phones/:phone",
  title: "Edit User",
  fields: (call) => fieldsOf(call, findPhone(call)),
  commit(values, call) {
    const phone = findPhone(call);
    return refuseTakenName(values, call, phone) ?? void Object.assign(phone, values);
  },
});

on("GET /mobile/phones", ({ account }) => ({ items: account.phones.map(describe) }));

on("GET /mobile/phones/:phone", (call) => describe(findPhone(call)));

on("DELETE /mobile/phones/:phone", (call) => {
  const phone = findPhone(call);
  call.account.phones = call.account.phones.filter((other) => other !== phone);
  return {};
});

on("PUT /mobile/phones/:phone/activation_code", (call) => {
  const phone = findPhone(call);
  phone.activation_key = String(Math.floor(Math.random() * 9e11) + 1e11);
  phone.is_activated = false;
  return { activation_key: phone.activation_key };
});

/** Stores the language of the account. The reply to the next sign-in contains this language. */
on("POST /mobile/phones/:phone/locale", ({ account, body }) => {
  account.locale = body.locale;
  return {};
});
