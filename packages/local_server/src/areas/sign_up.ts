/** The steps of the sign-up: the user's data, a question that keeps out bots, a survey and a promotion code. */
import { defineArea } from "../area";
import type { FormField } from "../offer_form";
import { offerStep } from "../offer_step";
import { Refusal } from "../reply";
import { type Call, on } from "../router";
import { createCode } from "./mail";
import { addPhone } from "./phones";
import { createSignInReply, findByLogin, findOwner, type Owner } from "./sign_in";

declare module "../account" {
  interface Account {
    /** The people who haven't completed the sign-up. The key is the id that the app sends with the next step. */
    signUps: Map<string, Owner>;
  }
}

const PROMOTION_CODE = "WELCOME";

defineArea({
  start: () => ({ signUps: new Map() }),
  hint: () => `Sign-up: the promotion code is ${PROMOTION_CODE}`,
});

export const ownerFields: FormField[] = [
  { name: "email", label: "Email Address", type: "email", required: true, patternType: "email" },
  { name: "username", label: "Username", type: "text", required: true, minLength: 4, maxLength: 30 },
  { name: "password", label: "Password", type: "password", required: true, minLength: 8, maxLength: 32 },
  {
    name: "password_confirmation",
    label: "Confirm Password",
    type: "password",
    required: true,
    equalTo: "password",
  },
];

export const challengeFields: FormField[] = [
  { name: "answer", label: "What is seven plus five?", type: "text", required: true },
  { name: "terms", label: "I accept the terms of service", type: "boolean", required: true },
];

/** Checks the answer to the question that keeps out bots. Returns an error if the answer is wrong. */
export const checkChallenge = ({ answer }: { answer: string }) =>
  /^\s*(12|twelve)\s*$/i.test(answer) ? undefined : { serverErrors: { answer: ["That is not the answer"] } };

/**
 * Stores a new user's data until they have answered the question that keeps out bots. Refuses a username that is
 * taken.
 */
export function keepForChallenge(
  { account }: Call,
  { username, password, email }: Record<string, string>,
  challenge: object,
) {
  if (findByLogin(account, username)) {
    return { serverErrors: { username: ["This username is taken"] } };
  }
  const scratch_id = createCode();
  account.signUps.set(scratch_id, { login: username.trim(), password, email, setupStep: "signup_survey" });
  return { ...challenge, scratch_id };
}

/** Ends a sign-up or the transfer of an account, and returns the new owner's data. Refuses a repeated request. */
export function finishSignUp({ account, body }: Call): Owner {
  const owner = account.signUps.get(body.scratch_id);
  const isTaken = findOwner(account, ({ login }) => login === owner?.login);
  if (!owner || isTaken) throw new Refusal(409, "This account has been created already. Please sign in.");
  account.signUps.delete(body.scratch_id);
  return owner;
}

const infoStep = offerStep({
  path: "/mobile/accounts/signup/info",
  fields: ownerFields,
  accept: (values, call) => keepForChallenge(call, values, challengeStep),
});

const challengeStep = offerStep({
  path: "/mobile/accounts/signup/challenge",
  fields: challengeFields,
  accept(values, call) {
    const refused = checkChallenge(values);
    if (refused) return refused;
    const owner = finishSignUp(call);
    call.account.newOwners.push(owner);
    return createSignInReply(call, addPhone(call.account), owner);
  },
});

const surveyStep = offerStep({
  path: "/mobile/accounts/signup/survey",
  fields: [
    {
      name: "seller",
      label: "Bought from",
      type: "select",
      value: "contractor",
      options: [
        { value: "contractor", label: "Contractor" },
        { value: "store", label: "Store" },
        { value: "web", label: "Web" },
      ],
    },
    {
      name: "device_count",
      label: "Number of thermostats",
      type: "number",
      required: true,
    },
  ],
  accept(_, call) {
    const owner = findNewOwner(call);
    owner.setupStep = "promo_code";
    return { setup_step: owner.setupStep };
  },
});

const promotionStep = offerStep({
  path: "/mobile/accounts/signup/promo",
  fields: [{ name: "promo_code", label: "Promotion Code", type: "text", required: true }],
  accept({ promo_code }, call) {
    const owner = findNewOwner(call);
    if (![PROMOTION_CODE, "no-promo"].includes(promo_code)) {
      return { serverErrors: { promo_code: ["This promotion code is not valid"] } };
    }
    owner.setupStep = "done";
    return { setup_step: owner.setupStep };
  },
});

function findNewOwner({ account, headers }: Call): Owner {
  const owner = findOwner(
    account,
    ({ phoneId }) => phoneId !== undefined && phoneId === headers["x-mobileid"],
  );
  if (!owner) throw new Refusal(401, "This mobile device is not valid.");
  return owner;
}

on("GET /mobile/accounts/vantor_signup_info", () => ({ template: infoStep }));

on("GET /mobile/accounts/signup_survey", (call) => {
  findNewOwner(call);
  return { template: surveyStep };
});

on("GET /mobile/accounts/signup_promo", (call) => {
  findNewOwner(call);
  return { template: promotionStep };
});
