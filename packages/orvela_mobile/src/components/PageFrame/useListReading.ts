import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { OrvelaLocation } from "orvela_mobile/history";
import { useLocation } from "orvela_mobile/history/useLocation";
import type { EventCollection } from "orvela_mobile/models/event_collection";
import { resetFromAddress } from "orvela_mobile/models/mixins/resetFromAddress";
import type { RecordedVideoCollection } from "orvela_mobile/models/recorded_video_collection";
import { useLatest } from "ov-components/utils/useLatest";
import { useEffect, useState } from "react";

/** A list that the server delivers page by page, and chooses from by day. */
export type PagedList = EventCollection | RecordedVideoCollection;

interface Reading {
  entry: OrvelaLocation;
  isDone: boolean;
}

/** For whom each list was read last: who comes back to that page finds what they left. */
const lastReadings = new WeakMap<PagedList, Reading>();

function isReadFor(entry: OrvelaLocation, collection: PagedList) {
  const reading = lastReadings.get(collection);
  return reading?.entry === entry && reading.isDone;
}

interface ListReadingOptions {
  /** Where to find some of the members. */
  filterHref?: string;
  message?: string;
}

/**
 * Reads a list for its page, and tells how that goes. Until it is done the list may hold what another page has asked
 * for. One that could not be read is asked for again with each poll.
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
        // A building without such a list, as one without cameras, names no address for it.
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
