/**
 * The functions with which a page or dialog submits a form that the server has defined. `SchemaForm` and
 * `SchemaFieldsFormManager` implement them.
 */
export interface SubmittableForm {
  /** Validates the form, shows errors and stores the values in the schema. Returns whether they are valid. */
  prepareSubmit(): boolean;
  /** Shows the server's errors, in any format. */
  setServerErrors(serverErrors: unknown): void;
}
