import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { Item } from "ov-components/ItemList";
import { LocalSettingsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/LocalSettingsPage";
import { useTexts } from "ov-components/Locales/useTexts";

export function LogOutItem() {
  const { logOutLabel, logOutQuestion, newCodeNeeded } = useTexts(texts).LogOutItem;

  function askToLogOut() {
    // Whether the user signed in with an activation code. The next sign-in then needs a new code.
    const isByCode = LocalSettings.isEnabledByAuthPin() !== undefined;
    showConfirmationDialog({
      message: isByCode ? `${logOutQuestion}\n\n${newCodeNeeded}` : logOutQuestion,
      confirmButtonText: logOutLabel,
      onConfirm: () => Dispatch("APP_LOG_OUT"),
    });
  }

  return <Item id="log-out" label={logOutLabel} onTap={askToLogOut} />;
}
