import { Icons } from "orvela_mobile/icons";
import type { EventCollection } from "orvela_mobile/models/event_collection";
import { DateTime } from "ov-components/DateTime";
import { ItemList } from "ov-components/ItemList";
import { RichLabel } from "ov-components/RichLabel";
import { Theme } from "ov-components/Theme";
import { ErrorHandler } from "./ErrorHandler";

type Event = NonNullable<ReturnType<EventCollection["first"]>>;

/** What happened, to which device, by whom and when. */
export function EventList({ events }: { events: EventCollection }) {
  const items = events.map((event) => ({
    id: event.cid,
    label: (
      <ErrorHandler>
        <EventRow event={event} />
      </ErrorHandler>
    ),
  }));
  return <ItemList id="events" items={items} showDividers style={{ paddingLeft: Theme.Padding.CONTENT }} />;
}

function EventRow({ event }: { event: Event }) {
  const { device_name, user_name, description, occurred_at } = event.attributes;
  return (
    <RichLabel
      icon={Icons.getEventDescriptionIcon(`${description} ${user_name}`)}
      label={device_name}
      description={
        <>
          <div>{description}</div>
          {user_name} {occurred_at && <DateTime natural value={occurred_at} />}
        </>
      }
    />
  );
}
