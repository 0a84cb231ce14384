import { SpinnerOverlay } from "orvela_mobile/components/SpinnerOverlay";
import { useChildSchema } from "orvela_mobile/components/useChildSchema";
import { Store } from "orvela_mobile/flux_like/store";
import { CreateGroupPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/CreateGroupPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { SchemaEditPage } from "./SchemaEditPage";

export function CreateGroupPage({ onCommitted }: { onCommitted: () => unknown }) {
  const { loadingDevices } = useTexts(texts);
  const schema = useChildSchema("group");
  if (!schema) return <SpinnerOverlay message={loadingDevices} />;
  const list = Store.appState?.currentLocation?.get("devices");
  return <SchemaEditPage schema={schema} list={list} onCommitted={onCommitted} />;
}
