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
  const ids = identify(events);
  const items = events.map((event, position) => ({
    id: ids[position],
    label: (
      <ErrorHandler>
        <EventRow event={event} />
      </ErrorHandler>
    ),
  }));
  return <ItemList id="events" items={items} showDividers style={{ paddingLeft: Theme.Padding.CONTENT }} />;
}

/**
 * Each reply brings the events anew, and the service gives them no ids. By what they tell they keep their rows, and so
 * the reader's place when others come in above them. Those that tell the same are counted from the oldest on.
 */
function identify(events: EventCollection): string[] {
  const counts = new Map<string, number>();
  const fromOldest = events.map((event) => JSON.stringify(event)).reverse();
  return fromOldest
    .map((told) => {
      const count = (counts.get(told) ?? 0) + 1;
      counts.set(told, count);
      return `${told} ${count}`;
    })
    .reverse();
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
