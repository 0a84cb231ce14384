import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { EventCollection } from "orvela_mobile/models/event_collection";
import { resetFromAddress } from "orvela_mobile/models/mixins/resetFromAddress";
import type { RecordedVideoCollection } from "orvela_mobile/models/recorded_video_collection";
import { useLatest } from "ov-components/utils/useLatest";
import { useEffect, useState } from "react";

/** A list that the server delivers page by page, and chooses from by day. */
export type PagedList = EventCollection | RecordedVideoCollection;

interface ListReadingOptions {
  /** Where to find some of the members. */
  filterHref?: string;
  message?: string;
  /** The page opens with what it showed before. */
  isRead?: boolean;
}

/** Reads a list for its page. Until it is done the list may hold what another page has asked for. */
export function useListReading(
  collection: PagedList,
  { filterHref, message, isRead = false }: ListReadingOptions,
) {
  const [reading, setReading] = useState<"running" | "done" | "failed">(isRead ? "done" : "running");
  const [readCollection] = useState(isRead ? collection : undefined);
  const latestMessage = useLatest(message);
  useEffect(() => {
    if (collection === readCollection) return;
    let isCurrent = true;
    const finish = (outcome: "done" | "failed") => isCurrent && setReading(outcome);
    setReading("running");
    Dispatch(
      "RUN_PROMISE_WITH_SPINNER",
      async () => {
        try {
          if (filterHref) await resetFromAddress(collection, filterHref);
          // A building without such a list, as one without cameras, names no address for it.
          else if (collection.hasUrl()) await collection.fetch();
          finish("done");
        } catch (failure) {
          finish("failed");
          throw failure;
        }
      },
      latestMessage.current,
    );
    return () => {
      isCurrent = false;
    };
  }, [collection, readCollection, filterHref, latestMessage]);
  return reading;
}
