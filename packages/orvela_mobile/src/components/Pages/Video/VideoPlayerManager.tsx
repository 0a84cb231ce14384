import { QueryParams } from "ov-components/QueryParams";
import { getVideoKind } from "ov-components/Video/mediaTypes";
import type { Player, PlayerProps } from "ov-components/Video/player";
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from "react";

/** Why a video has ended: the user stopped it, it was played to the end, or no more pictures arrived. */
export type Ending = "stopped" | "finished" | "failed";

interface VideoPlayerManagerProps {
  source: string;
  mediaType: string;
  /** Starts the video as soon as it is rendered. */
  autoplay: boolean;
  onEnded?: (ending: Ending) => void;
  /** Called when the web view refuses to start the video without a tap, as iPhones do in Low Power Mode. */
  onBlocked?: () => void;
  /** Called with a screenshot of the video, which is a PNG in base64. */
  onScreenshot?: (image: string) => void;
  children: (playback: Playback) => ReactNode;
}

interface Playback {
  isPlaying: boolean;
  /** Whether the video needs a tap on a play button to start. */
  isBlocked: boolean;
  isBuffering: boolean;
  /** The props for the component `Video`. */
  videoProps: PlayerProps & { mediaType: string };
  play: () => void;
  pause: () => void;
  stop: () => void;
  screenshot: () => void;
}

/** Manages the state of a video player. Renders only its children. */
export function VideoPlayerManager(props: VideoPlayerManagerProps) {
  const { source, mediaType, autoplay, onEnded, onBlocked, onScreenshot, children } = props;
  const player = useRef<Player>(null);
  const isStopping = useRef(false);
  const [state, setState] = useState<"idle" | "playing" | "paused" | "blocked">("idle");
  const [isBuffering, setBuffering] = useState(false);
  const isClip = getVideoKind(mediaType) === "clip";

  // biome-ignore lint/correctness/useExhaustiveDependencies: starts the video only once
  useLayoutEffect(() => {
    if (autoplay) player.current?.play();
  }, []);

  // Web views pause videos in the background and refuse to start them there. A live picture has to start again when
  // the user returns.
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
      // Loads recorded clips without CORS, since their servers don't support it.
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
      // Marks that the user has stopped the video. `player.stop` calls `onEnded` before it returns, as if the video
      // were over.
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
