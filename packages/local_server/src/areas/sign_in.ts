/** How a phone gets into the account: with a password or with an activation code. */
import { defineArea } from "../area";
import { Refusal } from "../reply";
import { type Call, on } from "../router";
import { addPhone, type Phone } from "./phones";

declare module "../account" {
  interface Account {
    login: string;
    password: string;
    activationCode: string;
    locale: string;
  }
}

defineArea({
  start: () => ({
    login: "owner",
    password: "orchard-17",
    activationCode: "123456789012",
    locale: "en_us",
  }),
  hint: ({ activationCode }) => `Activation: ${activationCode} brings a phone in without a password`,
});

on("GET HEAD POST /rack_pinger", () => ({}));

on("POST /mobile/accounts/sign_in", (call) => {
  checkPassword(call);
  return admit(call, addPhone(call.account, { name: call.body.device_name }));
});

on("POST /mobile/authenticate", (call) => {
  checkPassword(call);
  return {};
});

on("POST /mobile/activate", (call) => {
  const { account, body } = call;
  const code = String(body.activation_key ?? body.activation_code ?? body.code).replaceAll(/\D/g, "");
  const invited = account.phones.find(({ activation_key }) => activation_key === code);
  if (!invited && code !== account.activationCode) {
    throw new Refusal(401, "This activation code is not valid.");
  }
  const phone = invited ?? addPhone(account);
  Object.assign(phone, { is_activated: true, is_activated_by_activation_code: 1, activation_key: undefined });
  return admit(call, phone);
});

function checkPassword({ account, body }: Call): void {
  if (body.login === account.login && body.password === account.password) return;
  throw new Refusal(401, "Invalid username or password.");
}

const admit = ({ account }: Call, { phone_id, api_key }: Phone) => ({
  mobile_id: phone_id,
  api_key,
  setup_step: "complete",
  locale: account.locale,
});
