import { Store } from "orvela_mobile/flux_like/store";
import { useState } from "react";
import { InternetRequiredDialog } from "./InternetRequiredDialog";

/** Not known yet counts as connected. */
const isOffline = () => Store.isNetworkConnected === false;

/**
 * For pages of people who are not signed in, which open without a network but can't send anything then:
 *
 *     const { requireInternet, internetRequiredDialog } = useInternetRequired();
 *     const submit = () => requireInternet() && send();
 */
export function useInternetRequired({ saysSoWhenOpened = false } = {}) {
  const [isShown, setIsShown] = useState(saysSoWhenOpened && isOffline());
  return {
    /** Without a network it opens the dialog and returns false. */
    requireInternet() {
      if (isOffline()) setIsShown(true);
      return !isOffline();
    },
    internetRequiredDialog: <InternetRequiredDialog open={isShown} onDismiss={() => setIsShown(false)} />,
  };
}
