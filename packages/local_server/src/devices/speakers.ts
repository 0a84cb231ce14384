/** Speakers and what they play. */
import { accepts, createDevice, feature, sets } from "./device";

export const speaker = (id: number) =>
  createDevice(id, "Lobby Speaker", "speaker", "speaker", [
    feature(
      "speaker",
      { is_playing: false, volume: 30, status: "Paused", favorites: ["Morning", "Quiet Evening"] },
      {
        play: sets({ is_playing: true, status: "Playing" }),
        pause: sets({ is_playing: false, status: "Paused" }),
        seek_previous: accepts(),
        seek_next: accepts(),
        set_volume: sets(({ volume }) => ({ volume })),
        play_favorite: sets(({ title }) => ({ is_playing: true, status: title })),
      },
    ),
  ]);
