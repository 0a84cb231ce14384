import { EmptyPageMessage } from "orvela_mobile/components/EmptyPageMessage";
import { FilterItem } from "orvela_mobile/components/Toolbar/Items/FilterItem";
import { ToolbarWithPager } from "orvela_mobile/components/Toolbar/ToolbarWithPager";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { ToolbarItem } from "ov-components/Toolbar";
import { useUnmountSignal } from "ov-components/utils/useUnmountSignal";
import { type ReactNode, useRef } from "react";
import { PageFrame, type PageFrameProps } from "./index";
import { type PagedList, useListReading } from "./useListReading";

interface PagedListFrameProps extends Omit<PageFrameProps, "fullyLoaded" | "footer"> {
  /** The list. The parent has to render the page again when it changes. */
  collection: PagedList;
  /** The URL of a part of the list, such as the events of one device. */
  filterHref?: string;
  loadingMessage?: string;
  emptyMessage: string;
  notLoadedMessage: string;
  /** Shown above the list, even if it is empty. */
  introduction?: ReactNode;
  /** The content, which is only shown if the list isn't empty. */
  children: ReactNode;
}

/**
 * The frame of a page with a list that has pages and a filter. It shows a message if the list is empty or can't be
 * loaded.
 */
export function PagedListFrame({
  collection,
  filterHref,
  loadingMessage,
  emptyMessage,
  notLoadedMessage,
  introduction,
  children,
  ...page
}: PagedListFrameProps) {
  const inDemoMode = useStore("appState")?.inDemoMode;
  const reading = useListReading(collection, { filterHref, message: loadingMessage });
  const unmountSignal = useUnmountSignal();
  const top = useRef<HTMLDivElement>(null);

  function turnTo(read: () => Promise<void>) {
    const turn = async () => {
      try {
        await read();
        top.current?.scrollIntoView();
      } catch (failure) {
        Dispatch("SHOW_TOAST", notLoadedMessage);
        throw failure;
      }
    };
    Dispatch("RUN_PROMISE_WITH_SPINNER", turn, undefined, unmountSignal);
  }
  const filterSchema = collection.getFilterSchema();

  return (
    <PageFrame
      {...page}
      fullyLoaded={reading !== "running"}
      progressShown={reading === "retrying"}
      footer={
        !inDemoMode &&
        reading === "done" && (
          <ToolbarWithPager
            pages={collection.getPages()}
            currentPageNumber={collection.currentPageNumber()}
            hasPrev={collection.hasPreviousPage()}
            hasNext={collection.hasNextPage()}
            onPageSelected={(pageNumber) => turnTo(() => collection.fetchPage(pageNumber))}
            onPreviousPageSelected={() => turnTo(() => collection.fetchPreviousPage())}
            onNextPageSelected={() => turnTo(() => collection.fetchNextPage())}
          >
            {filterSchema ? (
              <FilterItem
                filterSchema={filterSchema}
                onApplyFilter={() => turnTo(() => collection.applyFilterParams())}
                onClearFilter={() => collection.clearFilter()}
              />
            ) : (
              <ToolbarItem />
            )}
          </ToolbarWithPager>
        )
      }
    >
      <div ref={top} />
      {introduction}
      {reading === "done" &&
        (collection.length > 0 ? children : <EmptyPageMessage>{emptyMessage}</EmptyPageMessage>)}
      {(reading === "failed" || reading === "retrying") && (
        <EmptyPageMessage>{notLoadedMessage}</EmptyPageMessage>
      )}
    </PageFrame>
  );
}
