import { LocalSettings } from "./models/local_settings";

type Stream = typeof import("./event_stream")["EventStream"];

let loading: Promise<Stream> | undefined;

/**
 * Calls `tell` with the event stream, in the order of the calls. The stream's code is only loaded if the developer
 * setting is on.
 */
export async function tellEventStream(tell: (stream: Stream) => void): Promise<void> {
  if (!loading && !LocalSettings.getEventStreamingEnabled()) return;
  loading ??= import("./event_stream").then(({ EventStream }) => EventStream);
  tell(await loading);
}
