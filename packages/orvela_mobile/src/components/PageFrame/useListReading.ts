import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { OrvelaLocation } from "orvela_mobile/history";
import { useLocation } from "orvela_mobile/history/useLocation";
import type { EventCollection } from "orvela_mobile/models/event_collection";
import { resetFromAddress } from "orvela_mobile/models/mixins/resetFromAddress";
import type { RecordedVideoCollection } from "orvela_mobile/models/recorded_video_collection";
import { useLatest } from "ov-components/utils/useLatest";
import { useEffect, useState } from "react";

/** A list with pages and a filter by date. */
export type PagedList = EventCollection | RecordedVideoCollection;

interface Reading {
  entry: OrvelaLocation;
  isDone: boolean;
}

/**
 * The history entry for which each list was last loaded. When the user returns to this entry, the list isn't loaded
 * again.
 */
const lastReadings = new WeakMap<PagedList, Reading>();

function isReadFor(entry: OrvelaLocation, collection: PagedList) {
  const reading = lastReadings.get(collection);
  return reading?.entry === entry && reading.isDone;
}

interface ListReadingOptions {
  /** The URL of a part of the list, such as the events of one device. */
  filterHref?: string;
  message?: string;
}

/**
 * Loads a list for the page that shows it, and returns the state. Until the state is "done", the list may still contain
 * what another page has loaded. After a failure the list is loaded again with each poll.
 */
export function useListReading(collection: PagedList, { filterHref, message }: ListReadingOptions) {
  const entry = useLocation();
  const [state, setState] = useState<"running" | "done" | "failed" | "retrying">(() =>
    isReadFor(entry, collection) ? "done" : "running",
  );
  const latestMessage = useLatest(message);

  useEffect(() => {
    if (isReadFor(entry, collection)) return setState("done");
    const stay = new AbortController();
    let hasFailed = false;

    async function read(options?: { quiet: true }) {
      const reading = { entry, isDone: false };
      lastReadings.set(collection, reading);
      try {
        if (filterHref) await resetFromAddress(collection, filterHref, options);
        // Loads nothing if the list has no URL, such as the list of videos in a building without cameras.
        else if (collection.hasUrl()) await collection.fetch(options);
        reading.isDone = true;
      } catch (failure) {
        hasFailed = true;
        throw failure;
      } finally {
        if (!stay.signal.aborted) setState(hasFailed ? "failed" : "done");
      }
    }
    function retry() {
      if (!hasFailed) return;
      hasFailed = false;
      setState("retrying");
      read({ quiet: true }).catch(() => {});
    }

    setState("running");
    Dispatch("RUN_PROMISE_WITH_SPINNER", () => read(), latestMessage.current, stay.signal);
    Dispatch.on("LOCATION_POLL_TIMER", retry);
    return () => {
      stay.abort();
      Dispatch.off("LOCATION_POLL_TIMER", retry);
    };
  }, [collection, entry, filterHref, latestMessage]);
  return state;
}
