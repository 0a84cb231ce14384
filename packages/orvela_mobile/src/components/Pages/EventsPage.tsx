import { EmptyPageMessage } from "orvela_mobile/components/EmptyPageMessage";
import { EventList } from "orvela_mobile/components/EventList";
import { PageFrame } from "orvela_mobile/components/PageFrame";
import { FilterItem } from "orvela_mobile/components/Toolbar/Items/FilterItem";
import { ToolbarWithPager } from "orvela_mobile/components/Toolbar/ToolbarWithPager";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useStore } from "orvela_mobile/flux_like/hooks";
import type { EventCollection } from "orvela_mobile/models/event_collection";
import { resetFromAddress } from "orvela_mobile/models/mixins/resetFromAddress";
import { getTexts } from "ov-components/Locales/getTexts";
import { EventsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/EventsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { ToolbarItem } from "ov-components/Toolbar";
import { useEffect, useRef, useState } from "react";

interface EventsPageProps {
  /** Its owner draws the page anew when the events change. */
  collection: EventCollection;
  /** Where to find some of them, such as those of one device. */
  filterHref?: string;
}

/** What has happened in a building. */
export function EventsPage({ collection, filterHref }: EventsPageProps) {
  const { title, noEvents, notLoaded } = useTexts(texts);
  const inDemoMode = useStore("appState")?.inDemoMode;
  const reading = useEventReading(collection, filterHref);
  const top = useRef<HTMLDivElement>(null);

  const turnTo = (read: () => Promise<void>) =>
    Dispatch("RUN_PROMISE_WITH_SPINNER", async () => {
      try {
        await read();
        top.current?.scrollIntoView();
      } catch (failure) {
        Dispatch("SHOW_TOAST", notLoaded);
        throw failure;
      }
    });
  const filterSchema = collection.getFilterSchema();

  return (
    <PageFrame
      name="EventsPage"
      title={title}
      fullyLoaded={reading !== "running"}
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
      {reading === "done" && collection.length > 0 && <EventList events={collection} />}
      {reading === "done" && collection.length === 0 && <EmptyPageMessage>{noEvents}</EmptyPageMessage>}
      {reading === "failed" && <EmptyPageMessage>{notLoaded}</EmptyPageMessage>}
    </PageFrame>
  );
}

/** Until it is done the collection may hold what another page has asked for, such as the events of a device. */
function useEventReading(collection: EventCollection, filterHref: string | undefined) {
  const [reading, setReading] = useState<"running" | "done" | "failed">("running");
  useEffect(() => {
    let isCurrent = true;
    const finish = (outcome: "done" | "failed") => isCurrent && setReading(outcome);
    setReading("running");
    Dispatch(
      "RUN_PROMISE_WITH_SPINNER",
      async () => {
        try {
          await (filterHref ? resetFromAddress(collection, filterHref) : collection.fetch());
          finish("done");
        } catch (failure) {
          finish("failed");
          throw failure;
        }
      },
      getTexts(texts).loadingMessage,
    );
    return () => {
      isCurrent = false;
    };
  }, [collection, filterHref]);
  return reading;
}
