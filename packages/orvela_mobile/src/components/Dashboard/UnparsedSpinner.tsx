import { Page } from "orvela_mobile/components/Page";
import { InternetRequiredPage } from "orvela_mobile/components/Pages/InternetRequiredPage";
import { SpinnerOverlay } from "orvela_mobile/components/SpinnerOverlay";
import { AppBarWrapper } from "orvela_mobile/components/TopBar/AppBarWrapper";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { Store } from "orvela_mobile/flux_like/store";
import { MountOnBody } from "ov-components/MountOnBody";
import { useIsPast } from "ov-components/utils/useIsPast";

interface UnparsedSpinnerProps {
  /** Without one the page has no bar. */
  title?: string;
  message?: string;
}

/** Stands in for a dashboard whose devices are on their way, and says so when they are not. */
export function UnparsedSpinner({ title, message }: UnparsedSpinnerProps) {
  const session = useStore("session");
  useChanges(session, "load_ended");
  // Most waits are over at once: a bar without its page would only flash up.
  const isSlow = useIsPast(300);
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

/** At once: the app's own tries grow rarer while the server answers but fails. */
function loadAgain() {
  if (!Store.session?.isPopulating()) Dispatch("POPULATE_SESSION");
}
