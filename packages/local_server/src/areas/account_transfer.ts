/**
 * Transfer of the account: its owner confirms the transfer with the password, and the new owner follows a link in an
 * e-mail.
 */
import { defineArea } from "../area";
import { offerStep } from "../offer_step";
import { Refusal } from "../reply";
import { type Call, on } from "../router";
import { createCode, sendMail } from "./mail";
import { challengeFields, checkChallenge, finishSignUp, keepForChallenge, ownerFields } from "./sign_up";

declare module "../account" {
  interface Account {
    /** The code in the link that the new owner gets by e-mail. Undefined after the transfer. */
    transferCode?: string;
  }
}

defineArea({
  start: () => ({ transferCode: "harbor-7" }),
  links: {
    account: () => ({
      operation: { title: "transfer account", href: "/mobile/account/transfer", method: "POST" },
    }),
  },
  hint: ({ transferCode }) =>
    `Transfer: ?transfer_account_code=${transferCode} behind the app's address gives the account a new owner`,
});

on("POST /mobile/account/transfer", (call) => {
  const { account, body } = call;
  if (body.current_password !== account.password) throw new Refusal(422, "This is not your password.");
  account.transferCode = createCode();
  sendMail(call, "new.owner@store.example", "An account is yours", {
    transfer_account_code: account.transferCode,
  });
  return { message: "We have sent the new owner an e-mail." };
});

function checkCode({ account, body }: Call) {
  if (account.transferCode && body.code === account.transferCode) return;
  throw new Refusal(404, "This transfer has expired.");
}

const infoStep = offerStep({
  path: "/mobile/accounts/transfer/info",
  fields: ownerFields,
  accept(values, call) {
    checkCode(call);
    return keepForChallenge(call, values, challengeStep);
  },
});

const challengeStep = offerStep({
  path: "/mobile/accounts/transfer/challenge",
  fields: challengeFields,
  accept(values, call) {
    checkCode(call);
    const refused = checkChallenge(values);
    if (refused) return refused;
    Object.assign(call.account, finishSignUp(call), { setupStep: "done", transferCode: undefined });
    return { message: "The account is yours now. Please sign in." };
  },
});

on("POST /mobile/accounts/vantor_transfer_account_info", (call) => {
  checkCode(call);
  return { template: infoStep };
});
