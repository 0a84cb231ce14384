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
  /** The title of the app bar. Without it the bar is missing. */
  title?: string;
  message?: string;
}

/** Shown instead of a dashboard while its devices are loading, or with a message if that has failed. */
export function UnparsedSpinner({ title, message }: UnparsedSpinnerProps) {
  const session = useStore("session");
  useChanges(session, "load_ended");
  // Delayed, since the devices usually load quickly and an empty page would only flash up.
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

/** Loads the session immediately. The app's own attempts become less frequent while the server answers with errors. */
function loadAgain() {
  if (!Store.session?.isPopulating()) Dispatch("POPULATE_SESSION");
}
