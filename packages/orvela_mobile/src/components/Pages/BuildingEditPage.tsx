import { EditPageFrame } from "orvela_mobile/components/EditPageFrame";
import { SchemaFieldsFormManager } from "orvela_mobile/components/SchemaFieldsFormManager";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { history } from "orvela_mobile/history";
import type { Schema } from "orvela_mobile/models/schema";

/** The form of a new building, or of one that is there. */
export function BuildingEditPage({ editSchema }: { editSchema: Schema }) {
  function leave() {
    Dispatch("POPULATE_SESSION");
    history.goBack();
  }
  return (
    <EditPageFrame name="BuildingEditPage" schema={editSchema} onCommitted={leave}>
      {(form) => <SchemaFieldsFormManager ref={form} schema={editSchema} />}
    </EditPageFrame>
  );
}
