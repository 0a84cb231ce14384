import { Store } from "orvela_mobile/flux_like/store";
import { useState } from "react";
import { InternetRequiredDialog } from "./InternetRequiredDialog";

/** Whether the phone is known to be offline. */
const isOffline = () => Store.isNetworkConnected === false;

/**
 * For signed-out pages, which can be opened offline but can't send anything then:
 *
 *     const { requireInternet, internetRequiredDialog } = useInternetRequired();
 *     const submit = () => requireInternet() && send();
 */
export function useInternetRequired({ saysSoWhenOpened = false } = {}) {
  const [isShown, setIsShown] = useState(saysSoWhenOpened && isOffline());
  return {
    /** Opens the dialog and returns false if the phone is offline. */
    requireInternet() {
      if (isOffline()) setIsShown(true);
      return !isOffline();
    },
    internetRequiredDialog: <InternetRequiredDialog open={isShown} onDismiss={() => setIsShown(false)} />,
  };
}
