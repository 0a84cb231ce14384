import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";

/** Several cameras may play at once: the last one to leave ends the quiet. */
let visiblePlayers = 0;

function countPlayers(change: number) {
  visiblePlayers = Math.max(visiblePlayers + change, 0);
  setValueAtPath("isPlayingVideo", visiblePlayers > 0);
}

Dispatch.on("VIDEO_PLAYER_VISIBLE", () => countPlayers(1));
Dispatch.on("VIDEO_PLAYER_NOT_VISIBLE", () => countPlayers(-1));
