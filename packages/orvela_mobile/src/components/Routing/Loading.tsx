import { PageFrame } from "orvela_mobile/components/PageFrame";
import { ErrorPage } from "orvela_mobile/components/Pages/ErrorPage";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { useHasElapsed } from "ov-components/utils/useHasElapsed";
import { LateModule, useLateModule } from "ov-components/utils/useLateModule";
import type { ComponentType } from "react";

/** In milliseconds. If a page needs longer to load, a spinner appears. */
const SPINNER_DELAY = 200;
/** In milliseconds. If a page needs longer to load, an error is shown. The page still appears when it is loaded. */
const TIME_OUT = 30_000;

/**
 * Creates a page component whose code is loaded when it is first shown, or earlier by `preload`:
 *
 *     const SignInPage = makeLoaderComponent(() =>
 *       import("orvela_mobile/components/Pages/SignInPage").then((module) => module.SignInPage),
 *     );
 */
// Marked as free of side effects, so that builds can omit pages that their edition doesn't use.
/* @__NO_SIDE_EFFECTS__ */
export function makeLoaderComponent<Props extends object>(fetchPage: () => Promise<ComponentType<Props>>) {
  // Loads the page's code only once. If this fails, the page shows an error from then on.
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

/** Shown while the code of a page is loading. */
export function Loading() {
  const isPastDelay = useHasElapsed(SPINNER_DELAY);
  const isTimedOut = useHasElapsed(TIME_OUT);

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
