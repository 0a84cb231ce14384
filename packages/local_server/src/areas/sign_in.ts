/** Sign-in with a password or with an activation code. */
import type { Account } from "../account";
import { defineArea } from "../area";
import { Refusal } from "../reply";
import { type Call, on } from "../router";
import { addPhone, type Phone } from "./phones";

/** A person who can sign in with a password. All of them share the single account. */
export interface Owner {
  login: string;
  password: string;
  email: string;
  /** The step with which this person continues the sign-up. */
  setupStep: "signup_survey" | "promo_code" | "done";
  /** The id of the phone on which this person signed in most recently. */
  phoneId?: string;
}

declare module "../account" {
  interface Account extends Owner {
    /** People who have signed up since the server was started. */
    newOwners: Owner[];
    activationCode: string;
    locale: string;
  }
}

defineArea({
  start: () => ({
    login: "owner",
    password: "orchard-17",
    email: "robin@store.example",
    setupStep: "done",
    newOwners: [],
    activationCode: "123456789012",
    locale: "en_us",
  }),
  hint: ({ activationCode }) => `Activation: ${activationCode} brings a phone in without a password`,
});

export const findOwner = (account: Account, isIt: (owner: Owner) => boolean): Owner | undefined =>
  [account, ...account.newOwners].find(isIt);

/** Finds the person with this username. Ignores spaces around the username, since some keyboards add them. */
export const findByLogin = (account: Account, typed: unknown): Owner | undefined =>
  findOwner(account, ({ login }) => login === String(typed).trim());

on("GET HEAD POST /rack_pinger", () => ({}));

on("POST /mobile/accounts/sign_in", (call) => {
  const owner = checkPassword(call);
  return createSignInReply(call, addPhone(call.account, { name: call.body.device_name }), owner);
});

on("POST /mobile/authenticate", (call) => {
  checkPassword(call);
  return {};
});

on("POST /mobile/activate", (call) => {
  const { account, body } = call;
  const code = String(body.activation_code).replaceAll(/\D/g, "");
  // Accepts a used activation key again from the same device, since the first reply may have been lost.
  const invited = account.phones.find(
    ({ activation_key, is_activated, device_uuid }) =>
      activation_key === code && (!is_activated || device_uuid === body.device_uuid),
  );
  if (!invited && code !== account.activationCode) {
    throw new Refusal(401, "This activation code is not valid.");
  }
  const phone = invited ?? addPhone(account);
  const { device_uuid } = body;
  Object.assign(phone, { is_activated: true, is_activated_by_activation_code: 1, device_uuid });
  return createSignInReply(call, phone);
});

function checkPassword({ account, body }: Call): Owner {
  const owner = findByLogin(account, body.login);
  if (!owner || owner.password !== body.password) throw new Refusal(401, "Invalid username or password.");
  return owner;
}

/** Creates the reply to a sign-in: the phone's credentials, the next step of the sign-up and the language. */
export function createSignInReply({ account }: Call, { phone_id, api_key }: Phone, owner: Owner = account) {
  owner.phoneId = phone_id;
  return { mobile_id: phone_id, api_key, setup_step: owner.setupStep, locale: account.locale };
}
