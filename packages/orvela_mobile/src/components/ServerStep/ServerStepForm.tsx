import {
  SchemaFieldsFormManager,
  type SubmitHandlerArgument,
} from "orvela_mobile/components/SchemaFieldsFormManager";
import { usePageForm } from "orvela_mobile/components/usePageForm";
import { useRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import { UnreadableReply } from "orvela_mobile/framework/unreadable_reply";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { FORM_TYPE } from "orvela_mobile/http/request";
import type { Schema } from "orvela_mobile/models/schema";
import { hasFieldErrors, readServerFieldErrors } from "orvela_mobile/serverFieldErrors";
import type { FieldValues } from "orvela_mobile/validateFields";
import { Button } from "ov-components/Button";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** What the server has made of an accepted form. */
export interface StepOutcome {
  /** The next form, where there is one. */
  nextSchema: Schema;
  /** All that was sent. */
  fieldValues: FieldValues;
  result: Record<string, unknown>;
}

interface ServerStepFormProps {
  schema: Schema;
  submitButtonText: string;
  onNext: (outcome: StepOutcome) => void;
  /** Fills the form, and is sent ahead of its values, also what is no field of it. */
  initialChanges?: FieldValues;
  headers?: Record<string, string>;
  /** Whether the flow can go on with a result. What it can't use is told like a refusal, and the form stays. */
  isUsable?: (outcome: Pick<StepOutcome, "nextSchema" | "result">) => boolean;
  /** A way on for those who have nothing to fill in: these values go out in place of the form's. */
  alternative?: { text: string; values: FieldValues };
}

/** One form of a flow that the server leads: it answers with the next form, with an outcome or with what is wrong. */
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
