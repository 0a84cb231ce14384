import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { Icons } from "orvela_mobile/icons";
import type { EventCollection } from "orvela_mobile/models/event_collection";
import { DateTime } from "ov-components/DateTime";
import { ItemList } from "ov-components/ItemList";
import { RichLabel } from "ov-components/RichLabel";
import { Theme } from "ov-components/Theme";
import { useLayoutEffect, useRef } from "react";

/** More pixels than a page of events is high. */
const AMPLE_SPACE = 100_000;

type Event = NonNullable<ReturnType<EventCollection["first"]>>;

/** The list of events. When new events are added at the top, the visible events don't move. */
export function EventList({ events }: { events: EventCollection }) {
  const list = useRef<HTMLDivElement>(null);
  const ids = identify(events);
  useKeptPlace(list, ids[0]);
  const items = events.map((event, position) => ({
    id: ids[position],
    label: (
      <ErrorHandler>
        <EventRow event={event} />
      </ErrorHandler>
    ),
  }));
  return (
    <div ref={list} style={{ overflowAnchor: "none" }}>
      <ItemList id="events" items={items} showDividers style={{ paddingLeft: Theme.Padding.CONTENT }} />
    </div>
  );
}

/**
 * Creates a key for each event from its content, since events have no ids and each reply creates new objects. Equal
 * events are numbered from the oldest on.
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

/**
 * Keeps the visible events in place when new events are added above them. Replaces the CSS property
 * `overflow-anchor`, which iOS doesn't support.
 */
function useKeptPlace(list: React.RefObject<HTMLElement | null>, firstId: string | undefined) {
  const lastFirst = useRef<HTMLElement>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs whenever another event has become the first
  useLayoutEffect(() => {
    if (!list.current) return;
    const first = list.current.querySelector<HTMLElement>("[data-component-name=Item]");
    // Adds space before anything is measured, because the browser scrolls up when the list has become too short.
    list.current.style.paddingBottom = `${AMPLE_SPACE}px`;
    const scrolled = findScrolled(list.current);
    if (scrolled && first && lastFirst.current?.isConnected) {
      scrolled.scrollTop += lastFirst.current.offsetTop - first.offsetTop;
      removeUnusedSpace(scrolled, list.current);
    } else list.current.style.removeProperty("padding-bottom");
    lastFirst.current = first ?? undefined;
  }, [list, firstId]);
}

/** Removes as much of the space at the end of the list as possible without moving the visible events. */
function removeUnusedSpace({ scrollHeight, scrollTop, clientHeight }: Element, { style }: HTMLElement) {
  const unused = Math.floor(scrollHeight - scrollTop - clientHeight);
  style.paddingBottom = `${Math.max(0, AMPLE_SPACE - unused)}px`;
}

/**
 * Returns the closest element that is scrolled down, from `element` upwards. Returns null at the top of the page,
 * where new events should be visible.
 */
function findScrolled(element: Element | null): Element | null {
  return !element || element.scrollTop > 0 ? element : findScrolled(element.parentElement);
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
