import type { FieldRecord, HeadingRecord } from "ov-components/Form/fieldRecord";
import { Divider } from "ov-components/ItemList";
import type { FocusEvent, SubmitEvent } from "react";
import { FormField } from "./FormField";

export type { FieldRecord, HeadingRecord };

interface FormProps {
  fields?: readonly (FieldRecord | HeadingRecord)[];
  onChange?: (name: string, value: unknown, isDefault?: true) => void;
  onSubmit?: (event: SubmitEvent<HTMLFormElement>) => void;
  onBlur?: (event: FocusEvent<HTMLFormElement>) => void;
  /** Called when Enter is released in a text input. The browser then doesn't submit the form by itself. */
  onEnterPressed?: () => void;
  /** The name of the field that is focused when the form appears. */
  autoFocusField?: string;
  shouldScrollIntoView?: boolean;
}

/** A column of fields. It keeps no values itself: the parent stores each change and passes the new value back. */
export function Form(props: FormProps) {
  const {
    fields = [],
    onChange,
    onSubmit,
    onBlur,
    onEnterPressed,
    autoFocusField,
    shouldScrollIntoView,
  } = props;

  return (
    <form
      noValidate
      onSubmit={(event) => {
        event.preventDefault();
        onSubmit?.(event);
      }}
      onBlur={onBlur}
      style={{ overflowX: "hidden" }}
    >
      {fields.map((field, index) => (
        <div key={field.name ?? `heading ${index}`}>
          <FormField
            {...field}
            shouldScrollIntoView={shouldScrollIntoView}
            onChange={(value, isDefault) =>
              field.name !== undefined && onChange?.(field.name, value, isDefault)
            }
            onEnterPressed={onEnterPressed}
            autoFocus={field.name !== undefined && field.name === autoFocusField}
          />
          {index < fields.length - 1 && <Divider />}
        </div>
      ))}
    </form>
  );
}
