import { LocalSettings } from "./models/local_settings";

type Stream = typeof import("./event_stream")["EventStream"];

let loading: Promise<Stream> | undefined;

/** The event stream is a developer setting: its code comes once it is turned on. What it is told keeps its order. */
export async function tellEventStream(tell: (stream: Stream) => void): Promise<void> {
  if (!loading && !LocalSettings.getEventStreamingEnabled()) return;
  loading ??= import("./event_stream").then(({ EventStream }) => EventStream);
  tell(await loading);
}
