import { SpinnerOverlay } from "orvela_mobile/components/SpinnerOverlay";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { clearHistoryAndPush } from "orvela_mobile/history";
import type { Schema } from "orvela_mobile/models/schema";
import { CreateGroupPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/CreateGroupPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { useEffect, useState } from "react";
import { SchemaEditPage } from "./SchemaEditPage";

/** Puts devices of the current building together. */
export function CreateGroupPage({ onCommitted }: { onCommitted: () => unknown }) {
  const { loadingDevices } = useTexts(texts);
  const building = useStore("appState.currentLocation");
  const [schema, setSchema] = useState<Schema>();

  useEffect(() => {
    let isAwaited = true;
    const leave = () => {
      if (isAwaited) clearHistoryAndPush("/app/home");
    };
    if (building) building.getChildSchema("group", (form) => isAwaited && setSchema(form)).catch(leave);
    else leave();
    return () => {
      isAwaited = false;
    };
  }, [building]);

  if (!schema) return <SpinnerOverlay message={loadingDevices} />;
  return <SchemaEditPage schema={schema} onCommitted={onCommitted} />;
}
