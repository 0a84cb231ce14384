/**
 * One field of a form, as the server or a screen describes it. Each type of field reads further keys, which are
 * the properties of its component in `fields`.
 */
export interface FieldRecord {
  /** Unique in its form: values and errors go by it. */
  name: string;
  /** Chooses the component: "text", "password", "email", "number", "tel", "select", "boolean" and so on. */
  type: string;
  label?: string;
  /** What the field holds until the user changes it. */
  value?: unknown;
  error?: string;

  required?: boolean;
  requiredMessage?: string;
  /** In place of the messages for a missing value and for one that doesn't match the pattern. */
  message?: string;
  /** Name of the field that must hold the same value. */
  equalTo?: string;
  /** Source of a regular expression that must match somewhere in the value. */
  pattern?: string;
  /** A pattern known by name, in place of `pattern`. */
  patternType?: string;
  length?: number;
  minLength?: number;
  maxLength?: number;
  /** Numbers; dates as "YYYY-MM-DD". */
  min?: number | string;
  max?: number | string;

  /** Shows the field only while some field of the form holds this value. */
  dependency?: unknown;
  /** Otherwise: hides the field while another one holds one of these values. */
  hideIf?: { operator: string; fieldName: string; argument: unknown[] };

  [extra: string]: unknown;
}

/** A heading between the fields. */
export interface HeadingRecord {
  name?: undefined;
  type: "label";
  label: string;
}

/** What a form hands to each of its fields besides the keys of the record. */
export interface FieldCallbacks {
  /** A default is what the field starts with by itself; nobody has entered it. */
  onChange: (value: unknown, isDefault?: true) => void;
  /** Enter was released in a text input. */
  onEnterPressed?: () => void;
  autoFocus: boolean;
  /** Keeps the focused input in view when the soft keyboard shrinks the window. */
  shouldScrollIntoView?: boolean;
}
