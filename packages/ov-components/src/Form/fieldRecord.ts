/**
 * One field of a form, as the server or a screen describes it. Each type has further keys, which are the props of its
 * component in the folder `fields`.
 */
export interface FieldRecord {
  /** Unique within the form. Values and errors refer to it. */
  name: string;
  /** Chooses the component: "text", "password", "email", "number", "tel", "select", "boolean" and so on. */
  type: string;
  label?: string;
  /** The current value. In a record from the server, it is the value before the user's changes. */
  value?: unknown;
  error?: string;

  required?: boolean;
  requiredMessage?: string;
  /** Replaces the error messages for a missing value and for a value that doesn't match the pattern. */
  message?: string;
  /** Name of the field that must hold the same value. */
  equalTo?: string;
  /** The source of a regular expression that must match a part of the value. */
  pattern?: string;
  /** The name of a predefined pattern, used instead of `pattern`. */
  patternType?: string;
  length?: number;
  minLength?: number;
  maxLength?: number;
  /** A number, or a date as "YYYY-MM-DD". */
  min?: number | string;
  max?: number | string;

  /** Shows the field only while some field of the form holds this value. */
  dependency?: unknown;
  /** Hides this field while another field has one of the values in `argument`. Only used without `dependency`. */
  hideIf?: { operator: string; fieldName: string; argument: unknown[] };

  [extra: string]: unknown;
}

/** A heading between the fields. */
export interface HeadingRecord {
  name?: undefined;
  type: "label";
  label: string;
}

/** The props that a form adds to those from the field's record. */
export interface FieldCallbacks {
  /** `isDefault` means that the field has set its initial value by itself, without the user. */
  onChange: (value: unknown, isDefault?: true) => void;
  /** Called when Enter is released in a text input. */
  onEnterPressed?: () => void;
  autoFocus: boolean;
  /** Scrolls to the focused input when the on-screen keyboard makes the window smaller. */
  shouldScrollIntoView?: boolean;
}
