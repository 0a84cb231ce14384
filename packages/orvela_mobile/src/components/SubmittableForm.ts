/**
 * The interface with which a page or dialog submits a server form. `SchemaForm` and `SchemaFieldsFormManager`
 * implement it.
 */
export interface SubmittableForm {
  /** Validates the form, shows errors and stores the values in the schema. Returns whether they are valid. */
  prepareSubmit(): boolean;
  /** Shows the server's errors, in any format. */
  setServerErrors(serverErrors: unknown): void;
}
