import { PagedListFrame } from "orvela_mobile/components/PageFrame/PagedListFrame";
import type { EventCollection } from "orvela_mobile/models/event_collection";
import { EventsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/EventsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { EventList } from "./EventList";

interface EventsPageProps {
  /** The events to show. The parent has to render this page again when the collection changes. */
  collection: EventCollection;
  /** The URL of a filtered list, such as the events of one device. */
  filterHref?: string;
}

/** The page with the events of a building. */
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
