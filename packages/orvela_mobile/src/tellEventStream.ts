import { LocalSettings } from "./models/local_settings";

type Stream = typeof import("./event_stream")["EventStream"];

let loading: Promise<Stream> | undefined;

/**
 * Calls `tell` with the event stream, on which the server pushes changes. Does nothing if event streaming wasn't
 * turned on in the developer settings.
 */
export async function tellEventStream(tell: (stream: Stream) => void): Promise<void> {
  if (!loading && !LocalSettings.getEventStreamingEnabled()) return;
  loading ??= import("./event_stream").then(({ EventStream }) => EventStream);
  tell(await loading);
}
