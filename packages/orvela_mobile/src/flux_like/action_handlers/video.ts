import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { PlatformInterface } from "orvela_mobile/platform";

/** The number of visible players. While there is at least one, the screen stays on. */
let visiblePlayers = 0;

function countPlayers(change: number) {
  visiblePlayers = Math.max(visiblePlayers + change, 0);
  setValueAtPath("isPlayingVideo", visiblePlayers > 0);
  PlatformInterface.allowScreenDimming(visiblePlayers === 0);
}

Dispatch.on("VIDEO_PLAYER_VISIBLE", () => countPlayers(1));
Dispatch.on("VIDEO_PLAYER_NOT_VISIBLE", () => countPlayers(-1));
