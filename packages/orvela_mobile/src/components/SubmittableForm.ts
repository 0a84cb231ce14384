/** How a page or a dialog sends the form of a server's schema. Both kinds of form can be handled so. */
export interface SubmittableForm {
  /** Whether what was entered may be sent. It is in the schema by then; what is wrong with it is shown. */
  prepareSubmit(): boolean;
  /** Shows what the server refused, in any form that it sends it. */
  setServerErrors(serverErrors: unknown): void;
}
