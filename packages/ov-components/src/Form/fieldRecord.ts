/**
 * One field of a form, as the server or a screen describes it. Each type has further keys, which are the props of its
 * component in the folder `fields`.
 */
export interface FieldRecord {
  /** The field's name, which must be unique within the form. Values and errors are stored by this name. */
  name: string;
  /**
   * The type of the field, which determines its component: "text", "password", "email", "number", "tel", "select",
   * "boolean" and so on.
   */
  type: string;
  label?: string;
  /** The current value. In a record from the server, it is the value before the user's changes. */
  value?: unknown;
  error?: string;

  required?: boolean;
  requiredMessage?: string;
  /** Replaces the error messages for a missing value and for a value that doesn't match the pattern. */
  message?: string;
  /** The name of another field that must have the same value, such as a repeated password. */
  equalTo?: string;
  /** The source of a regular expression that must match a part of the value. */
  pattern?: string;
  /** The name of one of the app's own patterns, used instead of `pattern`. */
  patternType?: string;
  length?: number;
  minLength?: number;
  maxLength?: number;
  /** The lowest value: a number, or a date as "YYYY-MM-DD". */
  min?: number | string;
  max?: number | string;

  /** Hides this field unless another field of the form has this value. */
  dependency?: unknown;
  /** Hides this field while another field has one of the values in `argument`. Only used without `dependency`. */
  hideIf?: { operator: string; fieldName: string; argument: unknown[] };

  [extra: string]: unknown;
}

/** A heading between the fields of a form. */
export interface HeadingRecord {
  name?: undefined;
  type: "label";
  label: string;
}

/** The props that a form adds to those from the field's record. */
export interface FieldCallbacks {
  /** Called with the field's new value. `isDefault` is true if the field has set its initial value without the user. */
  onChange: (value: unknown, isDefault?: true) => void;
  /** Called when Enter is released in a text input. */
  onEnterPressed?: () => void;
  autoFocus: boolean;
  /** Scrolls to the focused input when the on-screen keyboard makes the window smaller. */
  shouldScrollIntoView?: boolean;
}
