import { PagedListFrame } from "orvela_mobile/components/PageFrame/PagedListFrame";
import type { EventCollection } from "orvela_mobile/models/event_collection";
import { EventsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/EventsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { EventList } from "./EventList";

interface EventsPageProps {
  /** Its owner draws the page anew when the events change. */
  collection: EventCollection;
  /** Where to find some of them, such as those of one device. */
  filterHref?: string;
}

/** What has happened in a building. */
export function EventsPage({ collection, filterHref }: EventsPageProps) {
  const { title, loadingMessage, noEvents, notLoaded } = useTexts(texts);
  return (
    <PagedListFrame
      name="EventsPage"
      title={title}
      collection={collection}
      filterHref={filterHref}
      loadingMessage={loadingMessage}
      emptyMessage={noEvents}
      notLoadedMessage={notLoaded}
    >
      <EventList events={collection} />
    </PagedListFrame>
  );
}
