import { EditPageFrame } from "orvela_mobile/components/PageFrame/EditPageFrame";
import { SchemaFieldsFormManager } from "orvela_mobile/components/SchemaFieldsFormManager";
import { Store } from "orvela_mobile/flux_like/store";
import type { Schema } from "orvela_mobile/models/schema";
import { PhoneEditPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/PhoneEditPage";
import { useTexts } from "ov-components/Locales/useTexts";

interface PhoneEditPageProps {
  model: Schema;
  onCommit: () => Promise<unknown>;
}

/** The form of a new or existing user, including the thermostats that they may control. */
export function PhoneEditPage({ model, onCommit }: PhoneEditPageProps) {
  const { controllableThermostatsLabel } = useTexts(texts);
  // Places the heading above the thermostats, which follow after four other fields, or after three if the phone's
  // carrier is known.
  const heading = { label: controllableThermostatsLabel, position: model.get("phone_carrier_id") ? 3 : 4 };
  return (
    <EditPageFrame
      name="PhoneEditPage"
      schema={model}
      list={Store.session?.get("phones")}
      onCommitted={onCommit}
    >
      {(form) => (
        <SchemaFieldsFormManager
          ref={form}
          schema={model}
          keepsDraft
          heading={model.get("title") ? heading : undefined}
        />
      )}
    </EditPageFrame>
  );
}
