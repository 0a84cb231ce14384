import { IconFromServer } from "orvela_mobile/components/IconFromServer";
import { WizardStepWrapper } from "orvela_mobile/components/Wizard/WizardStepWrapper";
import { Environment } from "orvela_mobile/environment";
import type { ServerIcon } from "orvela_mobile/models/device";
import type { Schema } from "orvela_mobile/models/schema";
import { IconDisclosureArrowRight } from "ov-components/Icons";
import { ItemList } from "ov-components/ItemList";
import { ChooseADevice as texts } from "ov-components/Locales/sections/orvela_mobile/EnrollmentWizard/ChooseADevice";
import { useTexts } from "ov-components/Locales/useTexts";
import { RichLabel } from "ov-components/RichLabel";

interface ChooseADeviceProps {
  /** Contains a form for each kind of device that can be added. */
  enrollablesSchema: Schema;
  onEnrollableSchemaSelected: (enrollableSchema: Schema) => void;
}

export function ChooseADevice({ enrollablesSchema, onEnrollableSchemaSelected }: ChooseADeviceProps) {
  const { heading, notCompatibleMessage } = useTexts(texts);
  if (Environment.isCommercial() || !enrollablesSchema.hasChildSchemas()) {
    return <div style={{ flex: 1, padding: "0.75em" }}>{notCompatibleMessage}</div>;
  }
  return (
    <WizardStepWrapper>
      <ItemList
        id="enrollable-devices"
        showDividers
        title={(enrollablesSchema.get("title") as string) || heading}
        items={[...enrollablesSchema.getChildSchemas()].map((schema) => {
          const [title, icon] = [schema.get("title") as string, schema.get("icon") as ServerIcon | undefined];
          return {
            id: title,
            label: <RichLabel icon={icon && <IconFromServer value={icon} />} label={title} />,
            children: <IconDisclosureArrowRight />,
            onTap: () => onEnrollableSchemaSelected(schema),
          };
        })}
      />
    </WizardStepWrapper>
  );
}
