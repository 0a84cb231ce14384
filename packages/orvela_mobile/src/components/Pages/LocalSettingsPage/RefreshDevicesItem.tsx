import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { Item } from "ov-components/ItemList";
import { LocalSettingsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/LocalSettingsPage";
import { useTexts } from "ov-components/Locales/useTexts";

export function RefreshDevicesItem({ refreshLocation }: { refreshLocation: () => Promise<unknown> }) {
  const { refreshDevicesLabel, networkUnavailable } = useTexts(texts).RefreshDevicesItem;

  function refresh() {
    if (Store.isNetworkConnected === false) Dispatch("SHOW_TOAST", networkUnavailable);
    else Dispatch("RUN_PROMISE_WITH_SPINNER", refreshLocation);
  }

  return <Item id="refresh-devices" label={refreshDevicesLabel} onTap={refresh} />;
}
