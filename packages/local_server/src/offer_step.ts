/**
 * Defines the steps of a flow, such as the sign-up. The app sends the entered values to the "next" link of the form.
 */
import { type FormField, takeValues } from "./offer_form";
import { type Call, on } from "./router";

interface StepOffer {
  /** The path that receives the values, such as "/mobile/accounts/signup/info". */
  path: string;
  fields: FormField[];
  /**
   * Handles the entered values. Returns the next step, errors as `{ serverErrors }`, or the result of the final step.
   */
  accept: (values: Call["body"], call: Call) => unknown;
}

/** Adds the route of a step. Returns the step's form, which the reply to the previous step must contain. */
export function offerStep({ path, fields, accept }: StepOffer) {
  on(`POST ${path}`, (call) => takeValues(fields, call.body, (values) => accept(values, call)));
  return { fields, _links: { next: { href: path, method: "POST" } } };
}
