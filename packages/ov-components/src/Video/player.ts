/** The interface that all video players have in common. */
import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from "react";

/** How long a player waits after a failed request before it tries again, in milliseconds. */
export const RETRY_DELAY = 1000;

/**
 * The callbacks of a player. Some of them are called while a method of the player, such as `play`, is still running.
 */
export interface PlayerReports {
  onStarted?: () => void;
  /** Called when the first picture of this playback is visible. */
  onFirstFrameShown?: () => void;
  onPaused?: () => void;
  onResumed?: () => void;
  /** Called when the video has ended or was stopped. */
  onEnded?: () => void;
  onError?: () => void;
  /** Called if the web view refuses to start the video, because `play` wasn't called in response to a tap. */
  onBlocked?: () => void;
  /** Called when the picture stands still although the video should be playing. */
  onStallStarted?: () => void;
  onStallEnded?: () => void;
}

export interface PlayerProps extends PlayerReports {
  source: string;
  /** "anonymous" allows the app to read the pixels of a picture from another server, if that server permits it. */
  crossOrigin?: "anonymous";
  /** Shows the video on a canvas, for web views that don't report touches on a video element to the page. */
  useCanvasInsteadOfVideo?: boolean;
  ref?: Ref<Player>;
}

export interface Player {
  play(): void;
  pause(): void;
  stop(): void;
  /** Returns the current picture as a base64 PNG, or null before the first picture. */
  getImage(): string | null;
}

/** Creates a player for the lifetime of the component. The `ref` is set before the parent's effects run. */
export function usePlayer(ref: Ref<Player> | undefined, create: () => Player & { dispose(): void }) {
  const player = useRef<Player>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new player would interrupt the video
  useLayoutEffect(() => {
    const created = create();
    player.current = created;
    return created.dispose;
  }, []);
  useImperativeHandle(ref, () => player.current as Player, []);
}

/** Returns the canvas's content as a base64 PNG. */
export const encodeCanvas = (canvas: HTMLCanvasElement) => canvas.toDataURL("image/png").split(",")[1];
