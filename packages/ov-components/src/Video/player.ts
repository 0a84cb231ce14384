/** What an owner and a player of videos agree on, whatever the player plays. */
import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from "react";

/** In milliseconds: a server that refuses at once must not be asked without pause. */
export const RETRY_DELAY = 1000;

/** What a player tells. Some of it comes before the operation that caused it returns. */
export interface PlayerReports {
  onStarted?: () => void;
  /** The first picture of this playback is on the screen. */
  onFirstFrameShown?: () => void;
  onPaused?: () => void;
  onResumed?: () => void;
  /** By itself or because it was stopped. */
  onEnded?: () => void;
  onError?: () => void;
  /** The web view starts it only when `play` is called while it handles a tap. */
  onBlocked?: () => void;
  /** The picture stands still although it should move. */
  onStallStarted?: () => void;
  onStallEnded?: () => void;
}

export interface PlayerProps extends PlayerReports {
  source: string;
  /** "anonymous" lets the app read the picture of another server, if that allows it. */
  crossOrigin?: "anonymous";
  /** Shows the video through a canvas, for web views that take the gestures on a video for themselves. */
  useCanvasInsteadOfVideo?: boolean;
  ref?: Ref<Player>;
}

export interface Player {
  play(): void;
  pause(): void;
  stop(): void;
  /** What is on the screen, as the base64 text of a PNG; nothing before the first picture. */
  getImage(): string | null;
}

/** Keeps one player for as long as the component is drawn. Its owner has it before the owner's own effects run. */
export function usePlayer(ref: Ref<Player> | undefined, create: () => Player & { dispose(): void }) {
  const player = useRef<Player>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a redraw must not touch what plays
  useLayoutEffect(() => {
    const created = create();
    player.current = created;
    return created.dispose;
  }, []);
  useImperativeHandle(ref, () => player.current as Player, []);
}

/** The base64 text of a PNG. */
export const encodeCanvas = (canvas: HTMLCanvasElement) => canvas.toDataURL("image/png").split(",")[1];
