import { EditPageFrame } from "orvela_mobile/components/PageFrame/EditPageFrame";
import { SchemaFieldsFormManager } from "orvela_mobile/components/SchemaFieldsFormManager";
import { Store } from "orvela_mobile/flux_like/store";
import type { Schema } from "orvela_mobile/models/schema";

interface BuildingEditPageProps {
  model: Schema;
  onCommit: () => void;
}

/** The form of a new or existing building. */
export function BuildingEditPage({ model, onCommit }: BuildingEditPageProps) {
  return (
    <EditPageFrame
      name="BuildingEditPage"
      schema={model}
      list={Store.session?.get("locations")}
      onCommitted={onCommit}
    >
      {(form) => <SchemaFieldsFormManager ref={form} schema={model} keepsDraft />}
    </EditPageFrame>
  );
}
