/** Steps of a flow that the service leads: what was filled in goes to the "next" link of the form. */
import { type FormField, takeValues } from "./offer_form";
import { type Call, on } from "./router";

interface StepOffer {
  /** Takes the values: "/mobile/accounts/signup/user_info". */
  path: string;
  fields: FormField[];
  /** Answers with the next step, with `{ serverErrors }` or, at the end, with what came of it all. */
  accept: (values: Call["body"], call: Call) => unknown;
}

/** Returns the form as a record, for the answer that leads to it. */
export function offerStep({ path, fields, accept }: StepOffer) {
  on(`POST ${path}`, (call) => takeValues(fields, call.body, (values) => accept(values, call)));
  return { fields, _links: { next: { href: path, method: "POST" } } };
}
