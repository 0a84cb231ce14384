import { QueryParams } from "ov-components/QueryParams";
import { getVideoKind } from "ov-components/Video/mediaTypes";
import type { Player, PlayerProps } from "ov-components/Video/player";
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from "react";

/** Why a video is over: the user stopped it, it came to its end, or no picture comes any more. */
export type Ending = "stopped" | "finished" | "failed";

interface VideoPlayerManagerProps {
  source: string;
  mediaType: string;
  /** Starts it once, as soon as it is drawn. */
  autoplay: boolean;
  onEnded?: (ending: Ending) => void;
  /** Phones that save power start a video only with a tap on its play button. */
  onBlocked?: () => void;
  /** Gets the picture as the base64 text of a PNG. */
  onScreenshot?: (image: string) => void;
  children: (playback: Playback) => ReactNode;
}

interface Playback {
  isPlaying: boolean;
  /** It waits for a tap on a play button. */
  isBlocked: boolean;
  isBuffering: boolean;
  /** For the kit's `Video`. */
  videoProps: PlayerProps & { mediaType: string };
  play: () => void;
  pause: () => void;
  stop: () => void;
  screenshot: () => void;
}

/** Knows whether a video plays and why it ended. Draws nothing itself. */
export function VideoPlayerManager(props: VideoPlayerManagerProps) {
  const { source, mediaType, autoplay, onEnded, onBlocked, onScreenshot, children } = props;
  const player = useRef<Player>(null);
  const isStopping = useRef(false);
  const [state, setState] = useState<"idle" | "playing" | "paused" | "blocked">("idle");
  const [isBuffering, setBuffering] = useState(false);
  const isClip = getVideoKind(mediaType) === "clip";

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, whatever is redrawn
  useLayoutEffect(() => {
    if (autoplay) player.current?.play();
  }, []);

  // Web views pause what plays in the background, and start nothing there. A live picture must not stand still.
  const isInterrupted = (state === "paused" || state === "blocked") && !isClip;
  useEffect(() => {
    if (!isInterrupted) return;
    const goOn = () => {
      if (!document.hidden) player.current?.play();
    };
    goOn();
    document.addEventListener("visibilitychange", goOn);
    return () => document.removeEventListener("visibilitychange", goOn);
  }, [isInterrupted]);

  function end(ending: Ending) {
    setState("idle");
    onEnded?.(ending);
  }

  return children({
    isPlaying: state === "playing",
    isBlocked: state === "blocked",
    isBuffering,
    videoProps: {
      ref: player,
      source,
      mediaType,
      // Clips come from servers that don't allow their pixels to be read.
      crossOrigin: isClip ? undefined : "anonymous",
      useCanvasInsteadOfVideo: QueryParams.platform() === "ios-wkwebview",
      onStarted: () => setState("playing"),
      onResumed: () => setState("playing"),
      onPaused: () => setState("paused"),
      onEnded: () => end(isStopping.current ? "stopped" : "finished"),
      onError: () => end("failed"),
      onBlocked() {
        setState("blocked");
        onBlocked?.();
      },
      onStallStarted: () => setBuffering(true),
      onStallEnded: () => setBuffering(false),
    },
    play() {
      setState("idle");
      player.current?.play();
    },
    pause: () => player.current?.pause(),
    stop() {
      // The player tells its end before it returns.
      isStopping.current = true;
      player.current?.stop();
      isStopping.current = false;
    },
    screenshot() {
      const image = player.current?.getImage();
      if (image) onScreenshot?.(image);
    },
  });
}
