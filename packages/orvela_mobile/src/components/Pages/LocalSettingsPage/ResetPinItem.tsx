import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Item } from "ov-components/ItemList";
import { LocalSettingsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/LocalSettingsPage";
import { useTexts } from "ov-components/Locales/useTexts";

export function ResetPinItem() {
  const { resetPinLabel } = useTexts(texts).UnlockMethodItem;
  return <Item id="reset-pin" label={resetPinLabel} onTap={() => Dispatch("PIN_RESET")} />;
}
