import { commitForm } from "orvela_mobile/components/commitForm";
import {
  SchemaFieldsFormManager,
  type SubmitHandlerArgument,
} from "orvela_mobile/components/SchemaFieldsFormManager";
import { SpinnerOverlay } from "orvela_mobile/components/SpinnerOverlay";
import { WizardStepWrapper } from "orvela_mobile/components/Wizard/WizardStepWrapper";
import type { LinkRecord } from "orvela_mobile/framework/link";
import { followLink } from "orvela_mobile/models/followLink";
import { Schema } from "orvela_mobile/models/schema";
import { Button } from "ov-components/Button";
import { commonTexts } from "ov-components/Locales/commonTexts";
import { useText } from "ov-components/Locales/useTexts";
import { useEffect, useEffectEvent, useState } from "react";

interface StepConfigure508ChildSchemaProps {
  childSchemaLink: LinkRecord;
  /**
   * Called after the form was sent, but also if loading or sending it fails, since the thermostat is already
   * enrolled.
   */
  showNextStep: () => void;
}

/** The step with the server's form for a thermostat that has just been enrolled. */
export function StepConfigure508ChildSchema({
  childSchemaLink,
  showNextStep,
}: StepConfigure508ChildSchemaProps) {
  const submitText = useText(commonTexts.submit);
  const [schema, setSchema] = useState<Schema>();
  const [isSubmitting, setIsSubmitting] = useState(false);

  const load = useEffectEvent(async () => {
    const loaded = new Schema();
    await followLink(loaded, childSchemaLink, { updateModelWithResponse: true, isReading: true });
    setSchema(loaded);
  });
  const giveUp = useEffectEvent(showNextStep);
  useEffect(() => {
    load().catch(() => giveUp());
  }, []);

  if (!schema) return <SpinnerOverlay />;

  async function submit(form: SubmitHandlerArgument) {
    if (!schema || isSubmitting || form.validateBeforeSubmit().hasErrors) return;
    setIsSubmitting(true);
    schema.set(form.getFieldValues());
    await commitForm(schema).catch(() => {});
    showNextStep();
  }

  return (
    <WizardStepWrapper>
      <SchemaFieldsFormManager schema={schema} onSubmitRequested={submit}>
        {({ schemaFieldsForm, ...form }) => (
          <>
            {schemaFieldsForm}
            <Button full theme="important" onTap={() => submit(form)} style={{ marginTop: "1em" }}>
              {submitText}
            </Button>
          </>
        )}
      </SchemaFieldsFormManager>
      {isSubmitting && <SpinnerOverlay />}
    </WizardStepWrapper>
  );
}
