import { omit } from "es-toolkit";
import {
  type FormHeading,
  SchemaFieldsForm,
  type SchemaFieldsFormHandle,
} from "orvela_mobile/components/SchemaFieldsForm";
import type { SubmittableForm } from "orvela_mobile/components/SubmittableForm";
import { history, type OrvelaLocation } from "orvela_mobile/history";
import type { Schema } from "orvela_mobile/models/schema";
import { readServerFieldErrors, toastErrorsWithoutField } from "orvela_mobile/serverFieldErrors";
import {
  type FieldValidationResult,
  type FieldValues,
  getValueForField,
  validateFields,
} from "orvela_mobile/validateFields";
import { useLatest } from "ov-components/utils/useLatest";
import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import { createFormState, enterValue, type FormState, getFields, getShownFields } from "./formState";

/** Functions with which a page controls its form. They stay the same while the form is mounted. */
export interface SubmitHandlerArgument {
  /** Shows the server's errors, in any format, and removes all previous ones. */
  setServerErrors: (serverErrors: unknown) => void;
  /** Validates the form. After the first failure, errors are also shown for fields into which nothing was entered. */
  validateBeforeSubmit: () => FieldValidationResult;
  /** The values of all fields by name, including hidden ones. */
  getFieldValues: () => Record<string, unknown>;
}

interface SchemaFieldsFormManagerProps {
  ref?: Ref<SubmittableForm>;
  schema: Schema;
  /** Renders the form together with other content. */
  children?: (form: SubmitHandlerArgument & { schemaFieldsForm: ReactElement }) => ReactNode;
  onSubmitRequested?: (form: SubmitHandlerArgument) => void;
  /** Initial values of the fields, such as those that the user has entered in an earlier step. */
  initialChanges?: FieldValues;
  /** Keeps the entered values during a lost connection, which unmounts the page. */
  keepsDraft?: boolean;
  heading?: FormHeading;
}

/** The state of forms with `keepsDraft`, by history entry. */
const drafts = new WeakMap<OrvelaLocation, FormState>();

/**
 * Shows a form that the server has defined, and keeps the entered values in its own state until the page sends them.
 */
export function SchemaFieldsFormManager(props: SchemaFieldsFormManagerProps) {
  const { ref, schema, children, onSubmitRequested, initialChanges, keepsDraft = false, heading } = props;
  const [entry] = useState(() => (keepsDraft ? history.location : undefined));
  const [storedState, setState] = useState(() => ({
    ...createFormState(schema, initialChanges),
    ...(entry && drafts.get(entry)),
    schema,
  }));
  const state = storedState.schema === schema ? storedState : createFormState(schema, initialChanges);
  if (state !== storedState) setState(state);
  const latestState = useLatest(state);
  const form = useRef<SchemaFieldsFormHandle>(null);
  useEffect(() => {
    if (entry) return () => void drafts.set(entry, latestState.current);
  }, [entry, latestState]);

  const [operations] = useState<SubmitHandlerArgument>(() => ({
    setServerErrors(serverErrors) {
      if (!form.current) return;
      const errors = readServerFieldErrors(serverErrors);
      setState((current) => ({ ...current, serverErrors: errors }));
      toastErrorsWithoutField(errors, getShownFields(latestState.current));
      const [firstName] = Object.keys(errors);
      if (firstName !== undefined) form.current.scrollToField(firstName);
    },

    validateBeforeSubmit() {
      const { schema, fieldValues } = latestState.current;
      const result = validateFields(getFields(schema), fieldValues, { validateUnsetFields: true });
      if (result.nameOfFirstFieldWithError !== null) {
        setState((current) => ({ ...current, validateUnsetFields: true }));
        form.current?.scrollToField(result.nameOfFirstFieldWithError);
      }
      return result;
    },

    getFieldValues() {
      const { schema, fieldValues } = latestState.current;
      const values = getFields(schema).map((field) => [field.name, getValueForField(field, fieldValues)]);
      return Object.fromEntries(values);
    },
  }));

  useImperativeHandle(
    ref,
    () => ({
      prepareSubmit() {
        latestState.current.schema.set(operations.getFieldValues());
        return !operations.validateBeforeSubmit().hasErrors;
      },
      setServerErrors: operations.setServerErrors,
    }),
    [operations, latestState],
  );

  const { fieldValues, validateUnsetFields, serverErrors, defaultFields } = state;
  const { errors } = validateFields(getFields(schema), fieldValues, { validateUnsetFields });
  const shownErrors = validateUnsetFields ? errors : omit(errors, defaultFields);
  const requestSubmit = () => onSubmitRequested?.(operations);

  const schemaFieldsForm = (
    <SchemaFieldsForm
      ref={form}
      fields={getShownFields(state)}
      fieldErrors={{ ...shownErrors, ...serverErrors }}
      fieldValues={fieldValues}
      heading={heading}
      onChange={(name, value, isDefault) =>
        setState((current) => enterValue(current, name, value, isDefault))
      }
      onSubmit={requestSubmit}
      onEnterPressed={requestSubmit}
    />
  );
  return children ? children({ ...operations, schemaFieldsForm }) : schemaFieldsForm;
}
