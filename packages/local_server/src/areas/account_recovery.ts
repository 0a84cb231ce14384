/** Recovery of usernames and passwords: the user gets an e-mail with the name, or with a link to set a new password. */
import { defineArea } from "../area";
import { offerStep } from "../offer_step";
import { Refusal } from "../reply";
import { type Call, on } from "../router";
import { createCode, sendMail } from "./mail";
import { findByLogin, findOwner, type Owner } from "./sign_in";

declare module "../account" {
  interface Account {
    /** Maps the secret code in each password e-mail to the person who may set a new password. */
    resetCodes: Map<string, Owner>;
  }
}

defineArea({ start: () => ({ resetCodes: new Map() }) });

// Creates the same reply whether the account exists or not, so that strangers can't find out who has an account.
const tellAboutMail = (requested_email: string, provided_credential: string) => ({
  requested_email,
  provided_credential,
  support: "support@orvela.example",
});

on("POST /mobile/accounts/forgot_password", (call) => {
  const { account, body } = call;
  if (!String(body.value).trim()) throw new Refusal(422, "This is not a username.");
  const owner = findByLogin(account, body.value);
  if (owner) {
    const code = createCode();
    account.resetCodes.set(code, owner);
    sendMail(call, owner.email, "Set a new password", { reset_password_code: code });
  }
  return tellAboutMail("instructions to reset your password", "username");
});

on("POST /mobile/accounts/forgot_username", (call) => {
  const owner = findOwner(call.account, ({ email }) => email === call.body.value);
  if (owner) sendMail(call, owner.email, `Your username is "${owner.login}"`, {});
  return tellAboutMail("your username", "email address");
});

const findByCode = ({ account, body }: Call): Owner => {
  const owner = account.resetCodes.get(body.code);
  if (!owner) throw new Refusal(404, "This link has expired. Please ask for a new one.");
  return owner;
};

const passwordStep = offerStep({
  path: "/mobile/accounts/reset_password/new_password",
  fields: [
    {
      name: "password",
      label: "New Password",
      type: "password",
      required: true,
      minLength: 8,
      maxLength: 32,
    },
    {
      name: "password_confirmation",
      label: "Confirm Password",
      type: "password",
      required: true,
      equalTo: "password",
    },
  ],
  accept({ password }, call) {
    const owner = findByCode(call);
    if (password === owner.password) {
      return { serverErrors: { password: ["This is your present password"] } };
    }
    owner.password = password;
    call.account.resetCodes.delete(call.body.code);
    return { message: "Your password has been changed. Please sign in." };
  },
});

on("POST /mobile/accounts/vantor_reset_password", (call) => {
  findByCode(call);
  return { template: passwordStep };
});
