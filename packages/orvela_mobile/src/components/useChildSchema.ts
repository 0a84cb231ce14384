import { useStore } from "orvela_mobile/flux_like/hooks";
import { clearHistoryAndPush } from "orvela_mobile/history";
import type { Schema } from "orvela_mobile/models/schema";
import { useEffect, useState } from "react";

/** The form for something new in the current building. Where there is none, the way leads back to the dashboard. */
export function useChildSchema(type: "device" | "group"): Schema | undefined {
  const building = useStore("appState.currentLocation");
  const [schema, setSchema] = useState<Schema>();

  useEffect(() => {
    let isAwaited = true;
    const leave = () => {
      if (isAwaited) clearHistoryAndPush("/app/home");
    };
    if (building) building.getChildSchema(type, (form) => isAwaited && setSchema(form)).catch(leave);
    else leave();
    return () => {
      isAwaited = false;
    };
  }, [building, type]);

  return schema;
}
