import { PageFrame } from "orvela_mobile/components/PageFrame";
import { ErrorPage } from "orvela_mobile/components/Pages/ErrorPage";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { useIsPast } from "ov-components/utils/useIsPast";
import { type ComponentType, useEffect, useReducer } from "react";

/** Shorter waits pass without a spinner. */
const SPINNER_DELAY = 200;
/** As long as a request of the app may take. The page still shows when it arrives later. */
const TIME_OUT = 30_000;

/** The code of one page. One load serves the whole run, also when it fails. */
class PageCode<Props extends object> {
  component?: ComponentType<Props>;
  hasFailed = false;
  private loading?: Promise<void>;

  constructor(private readonly fetchPage: () => Promise<ComponentType<Props>>) {}

  load(): Promise<void> {
    this.loading ??= this.fetchPage().then(
      (component) => {
        this.component = component;
      },
      (error) => {
        this.hasFailed = true;
        ErrorReporter.captureException(error);
      },
    );
    return this.loading;
  }
}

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
  const code = new PageCode(fetchPage);
  return Object.assign((props: Props) => <LoadedPage code={code} properties={props} />, {
    preload: () => code.load(),
  });
}

function LoadedPage<Props extends object>({
  code,
  properties,
}: {
  code: PageCode<Props>;
  properties: Props;
}) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (code.component || code.hasFailed) return;
    let isMounted = true;
    code.load().then(() => {
      if (isMounted) redraw();
    });
    return () => {
      isMounted = false;
    };
  }, [code]);

  if (!code.component) return <Loading hasFailed={code.hasFailed} />;
  return <code.component {...properties} />;
}

/** The empty page that stands in place of one that is being fetched. */
export function Loading({ hasFailed = false }: { hasFailed?: boolean }) {
  const isPastDelay = useIsPast(SPINNER_DELAY);
  const isTimedOut = useIsPast(TIME_OUT);

  if (hasFailed || isTimedOut) return <ErrorPage />;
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
