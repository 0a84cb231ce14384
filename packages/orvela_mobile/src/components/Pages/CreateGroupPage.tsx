import { SpinnerOverlay } from "orvela_mobile/components/SpinnerOverlay";
import { useChildSchema } from "orvela_mobile/components/useChildSchema";
import { CreateGroupPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/CreateGroupPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { SchemaEditPage } from "./SchemaEditPage";

/** Puts devices of the current building together. */
export function CreateGroupPage({ onCommitted }: { onCommitted: () => unknown }) {
  const { loadingDevices } = useTexts(texts);
  const schema = useChildSchema("group");
  if (!schema) return <SpinnerOverlay message={loadingDevices} />;
  return <SchemaEditPage schema={schema} onCommitted={onCommitted} />;
}
