import { useBusy } from "orvela_mobile/components/Controls/useBusy";
import { FetchManager } from "orvela_mobile/components/Details/FetchManager";
import type { ComponentProps } from "react";
import { PageFrame, type PageFrameProps } from "./index";

type WorkShown = "onRefresh" | "progressShown" | "spinnerShown" | "spinnerMessage";
type LivePageFrameProps = Omit<PageFrameProps, WorkShown | "children"> & ComponentProps<typeof FetchManager>;

/**
 * The frame of a page about one resource. It keeps the resource up to date, reloads it when the user pulls the page
 * down, and shows running operations.
 */
export function LivePageFrame({ model, children, ...page }: LivePageFrameProps) {
  const busy = useBusy(model);
  return (
    <FetchManager model={model}>
      {(fetches) => (
        <PageFrame
          {...page}
          progressShown={fetches.progressShown}
          spinnerShown={fetches.spinnerShown || busy.isBusy}
          spinnerMessage={fetches.spinnerMessage ?? busy.text}
          onRefresh={() => fetches.runPromiseWithProgress(fetches.fetchModelAndMaybeDetails)}
        >
          {children({ ...fetches, ...busy.callbacks })}
        </PageFrame>
      )}
    </FetchManager>
  );
}
