import { PageFrame } from "orvela_mobile/components/PageFrame";
import { ErrorPage } from "orvela_mobile/components/Pages/ErrorPage";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { useIsPast } from "ov-components/utils/useIsPast";
import { LateModule, useLateModule } from "ov-components/utils/useLateModule";
import type { ComponentType } from "react";

/** Shorter waits pass without a spinner. */
const SPINNER_DELAY = 200;
/** As long as a request of the app may take. The page still shows when it arrives later. */
const TIME_OUT = 30_000;

/**
 * A page whose code is fetched when it is first shown, or ahead of that by `preload`:
 *
 *     const SignInPage = makeLoaderComponent(() =>
 *       import("orvela_mobile/components/Pages/SignInPage").then((module) => module.SignInPage),
 *     );
 */
// A build leaves out the pages that its edition doesn't show.
/* @__NO_SIDE_EFFECTS__ */
export function makeLoaderComponent<Props extends object>(fetchPage: () => Promise<ComponentType<Props>>) {
  // One load serves the whole run, also when it fails.
  const code = new LateModule(() =>
    fetchPage().catch((error): ComponentType<Props> => {
      ErrorReporter.captureException(error);
      return ErrorPage;
    }),
  );
  const draw = (props: Props) => {
    const Page = useLateModule(code);
    return Page ? <Page {...props} /> : <Loading />;
  };
  return Object.assign(draw, { preload: () => code.load() });
}

/** The empty page that stands in place of one that is being fetched. */
export function Loading() {
  const isPastDelay = useIsPast(SPINNER_DELAY);
  const isTimedOut = useIsPast(TIME_OUT);

  if (isTimedOut) return <ErrorPage />;
  return (
    <PageFrame
      name="Loading"
      fullyLoaded={false}
      title=""
      iconLeft={null}
      buttons={null}
      spinnerShown={isPastDelay}
    />
  );
}
