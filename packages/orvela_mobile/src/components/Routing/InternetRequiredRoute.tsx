import { InternetRequiredPage } from "orvela_mobile/components/Pages/InternetRequiredPage";
import { useStore } from "orvela_mobile/flux_like/hooks";
import type { ReactNode } from "react";

interface InternetRequiredRouteProps {
  /** Called only while the page may be shown. */
  children: () => ReactNode;
}

/** Shows a message instead of its page while the server is known to be out of reach, outside demo mode. */
export function InternetRequiredRoute({ children }: InternetRequiredRouteProps) {
  const isNetworkConnected = useStore("isNetworkConnected");
  const appState = useStore("appState");
  // Nothing is known until the first answer of the server: that counts as connected.
  if (isNetworkConnected === false && !appState?.inDemoMode) return <InternetRequiredPage />;
  return children();
}
