import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { Location } from "orvela_mobile/models/location";
import type { Schema } from "orvela_mobile/models/schema";
import { getTexts } from "ov-components/Locales/getTexts";
import { useChildSchema as texts } from "ov-components/Locales/sections/orvela_mobile/utils/useChildSchema";
import { useEffect } from "react";

/**
 * Loads the form for a new device or group in the current building. If loading fails, returns to the dashboard with a
 * message. Set `isNeeded` to false for steps that already have their form.
 */
export function useChildSchema(type: "device" | "group", isNeeded = true): Schema | undefined {
  const building = useStore("appState.currentLocation");
  // Keeps the form during a lost connection, since the form contains the entered values.
  const [form, setForm] = usePageState<{ building: Location; schema: Schema } | undefined>(
    `${type} form`,
    () => undefined,
  );
  const isRead = form !== undefined && form.building === building;

  useEffect(() => {
    if (isRead || !isNeeded) return;
    let isAwaited = true;
    const leave = (failure?: unknown) => {
      if (!isAwaited) return;
      clearHistoryAndPush("/app/home");
      // Shows a message if the building has no such form. Failed requests have already been shown to the user.
      if (failure instanceof Error) Dispatch("SHOW_TOAST", getTexts(texts)[type]);
    };
    if (building) {
      building.getChildSchema(type, (schema) => isAwaited && setForm({ building, schema })).catch(leave);
    } else leave();
    return () => {
      isAwaited = false;
    };
  }, [building, type, isRead, isNeeded, setForm]);

  return form?.schema;
}
