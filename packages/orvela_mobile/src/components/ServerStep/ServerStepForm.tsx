import {
  SchemaFieldsFormManager,
  type SubmitHandlerArgument,
} from "orvela_mobile/components/SchemaFieldsFormManager";
import { usePageForm } from "orvela_mobile/components/usePageForm";
import { useRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import { UnreadableReply } from "orvela_mobile/framework/replies";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { FORM_TYPE } from "orvela_mobile/http/request";
import type { Schema } from "orvela_mobile/models/schema";
import { hasFieldErrors, readServerFieldErrors } from "orvela_mobile/serverFieldErrors";
import type { FieldValues } from "orvela_mobile/validateFields";
import { Button } from "ov-components/Button";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** The server's reply to an accepted form. */
export interface StepOutcome {
  /** The next form, which is empty if there is none. */
  nextSchema: Schema;
  /** The values that the form has sent to the server. */
  fieldValues: FieldValues;
  result: Record<string, unknown>;
}

interface ServerStepFormProps {
  schema: Schema;
  submitButtonText: string;
  onNext: (outcome: StepOutcome) => void;
  /** Initial values for the form. All of them are sent, even those that aren't fields of the form. */
  initialChanges?: FieldValues;
  headers?: Record<string, string>;
  /** Checks whether the flow can continue with the result. Otherwise an error is shown and the form stays. */
  isUsable?: (outcome: Pick<StepOutcome, "nextSchema" | "result">) => boolean;
  /** A second button for users who have nothing to enter. The button sends `values` instead of the entered values. */
  alternative?: { text: string; values: FieldValues };
}

/** A form in a flow that the server controls. The server replies with the next form, the result or errors. */
export function ServerStepForm(props: ServerStepFormProps) {
  const { schema, submitButtonText, onNext, initialChanges, headers, isUsable, alternative } = props;
  const { form, showRefusal } = usePageForm();
  const runOnce = useRunOnce();

  function submit({ validateBeforeSubmit, getFieldValues }: SubmitHandlerArgument) {
    if (validateBeforeSubmit().hasErrors) return;
    start({ ...initialChanges, ...getFieldValues() });
  }

  const start = (fieldValues: FieldValues) => runOnce(() => send(fieldValues));

  async function send(fieldValues: FieldValues) {
    const isStillHere = rememberPlace();
    const { nextSchema, response } = await schema.getNextStep({
      method: "POST",
      contentType: FORM_TYPE,
      data: fieldValues,
      headers,
      success(nextSchema, reply) {
        const result = readResult(reply);
        if (hasFieldErrors(result.serverErrors) || !isUsable || isUsable({ nextSchema, result })) return;
        throw new UnreadableReply("A step came back without what the next one needs");
      },
    });
    if (!isStillHere()) return;
    const result = readResult(response);
    if (hasFieldErrors(result.serverErrors)) showRefusal(readServerFieldErrors(result.serverErrors));
    else onNext({ nextSchema, fieldValues, result });
  }

  return (
    <SchemaFieldsFormManager
      ref={form}
      schema={schema}
      initialChanges={initialChanges}
      keepsDraft
      onSubmitRequested={submit}
    >
      {({ schemaFieldsForm, ...operations }) => (
        <>
          {schemaFieldsForm}
          <Button full theme="important" onTap={() => submit(operations)} style={styles.button}>
            {submitButtonText}
          </Button>
          {alternative && (
            <Button full theme="important" onTap={() => start(alternative.values)} style={styles.button}>
              {alternative.text}
            </Button>
          )}
        </>
      )}
    </SchemaFieldsFormManager>
  );
}

function readResult(reply: unknown): Record<string, unknown> {
  if (!isPlainMap(reply)) throw new UnreadableReply("A step was answered with no record");
  return isPlainMap(reply.result) ? reply.result : {};
}

const styles = prefixStyles({
  button: { margin: "1.25em 0 0", padding: "0.75em" },
});
