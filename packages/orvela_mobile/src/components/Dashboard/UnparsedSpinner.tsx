import { Page } from "orvela_mobile/components/Page";
import { InternetRequiredPage } from "orvela_mobile/components/Pages/InternetRequiredPage";
import { SpinnerOverlay } from "orvela_mobile/components/SpinnerOverlay";
import { AppBarWrapper } from "orvela_mobile/components/TopBar/AppBarWrapper";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { Store } from "orvela_mobile/flux_like/store";
import { MountOnBody } from "ov-components/MountOnBody";
import { useHasElapsed } from "ov-components/utils/useHasElapsed";

interface UnparsedSpinnerProps {
  /** The title of the app bar. Without a title there is no app bar. */
  title?: string;
  message?: string;
}

/**
 * Shows a spinner instead of a dashboard whose devices are still loading. If loading has failed, shows a page with a
 * button to try again.
 */
export function UnparsedSpinner({ title, message }: UnparsedSpinnerProps) {
  const session = useStore("session");
  useChanges(session, "load_ended");
  // Delays the app bar, which would only flash up if the devices load quickly.
  const isSlow = useHasElapsed(300);
  const hasFailed = session && !session.hasPopulated() && !session.isPopulating();
  if (hasFailed) return <InternetRequiredPage onRetry={loadAgain} />;
  return (
    <Page name="UnparsedSpinner" fullyLoaded={false}>
      {title !== undefined && isSlow && (
        <AppBarWrapper>
          <CommonAppBarContainer title={title} />
        </AppBarWrapper>
      )}
      <MountOnBody covers="all">
        <SpinnerOverlay message={message} />
      </MountOnBody>
    </Page>
  );
}

/**
 * Loads the buildings and devices immediately. The automatic attempts become less frequent while the server replies
 * with errors.
 */
function loadAgain() {
  if (!Store.session?.isPopulating()) Dispatch("POPULATE_SESSION");
}
