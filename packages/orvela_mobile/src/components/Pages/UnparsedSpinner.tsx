import { Page } from "orvela_mobile/components/Page";
import { SpinnerOverlay } from "orvela_mobile/components/SpinnerOverlay";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { Store } from "orvela_mobile/flux_like/store";
import { MountOnBody } from "ov-components/MountOnBody";
import { useIsPast } from "ov-components/utils/useIsPast";
import type { ReactNode } from "react";
import { InternetRequiredPage } from "./InternetRequiredPage";

interface UnparsedSpinnerProps {
  appBar?: ReactNode;
  message?: string;
}

/** Stands in for a dashboard whose devices are on their way, and says so when they are not. */
export function UnparsedSpinner({ appBar, message }: UnparsedSpinnerProps) {
  const session = useStore("session");
  useChanges(session, "load_ended");
  // Most waits are over at once: a bar without its page would only flash up.
  const isSlow = useIsPast(300);
  const hasFailed = session && !session.hasPopulated() && !session.isPopulating();
  if (hasFailed) return <InternetRequiredPage onRetry={loadAgain} />;
  return (
    <Page name="UnparsedSpinner" fullyLoaded={false}>
      <div style={{ visibility: isSlow ? "visible" : "hidden" }}>{appBar}</div>
      <MountOnBody>
        <SpinnerOverlay message={message} />
      </MountOnBody>
    </Page>
  );
}

/** At once: the app's own tries grow rarer while the server answers but fails. */
function loadAgain() {
  if (!Store.session?.isPopulating()) Dispatch("POPULATE_SESSION");
}
