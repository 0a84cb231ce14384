import Hls from "hls.js/light";
import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";
import { HTMLVideo } from "./HTMLVideo";
import type { Connect } from "./playElement";
import { type PlayerProps, RETRY_DELAY } from "./player";

/** Plays HLS streams in web views that don't support them. */
export function PolyfillHLSVideo(props: PlayerProps) {
  return <HTMLVideo {...props} crossOrigin={undefined} connect={connectStream} />;
}

const connectStream: Connect = (element, source, fail) => {
  if (!Hls.isSupported()) throw new Error("HLS Polyfill not supported by browser");
  // Makes the stream continue with the live picture after a pause, not where it stopped.
  const hls = new Hls({ liveSyncDurationCount: 3, liveMaxLatencyDurationCount: 6 });
  const retrying = createRestartableTimer(() => {
    if (hls.levels.length > 0) hls.startLoad();
    else hls.loadSource(source);
  });

  hls.on(Hls.Events.MEDIA_ATTACHED, () => hls.loadSource(source));
  hls.on(Hls.Events.ERROR, (_event, { fatal, type }) => {
    if (!fatal) return;
    if (type === Hls.ErrorTypes.NETWORK_ERROR) retrying.start(RETRY_DELAY);
    else if (type === Hls.ErrorTypes.MEDIA_ERROR) hls.recoverMediaError();
    else fail();
  });
  hls.attachMedia(element);

  return {
    stopLoading() {
      retrying.cancel();
      hls.stopLoad();
    },
    disconnect() {
      retrying.cancel();
      hls.destroy();
    },
  };
};
