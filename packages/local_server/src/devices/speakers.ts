/** Speakers and what they play. */
import { type Action, createDevice, feature, sets } from "./device";

const favorites = ["Morning", "Quiet Evening"];

export const speaker = (id: number) =>
  createDevice(id, "Lobby Speaker", "speaker", "speaker", [
    feature(
      "speaker",
      { is_playing: false, volume: 30, status: "Paused", favorites },
      {
        play: sets({ is_playing: true, status: favorites[0] }),
        pause: sets({ is_playing: false, status: "Paused" }),
        seek_previous: seeks(-1),
        seek_next: seeks(1),
        set_volume: sets(({ volume }) => ({ volume })),
        play_favorite: sets(({ title }) => ({ is_playing: true, status: title })),
      },
    ),
  ]);

const seeks = (step: number): Action => ({
  run: ({ fields }) => {
    const track = favorites.indexOf(String(fields.status)) + step + favorites.length;
    Object.assign(fields, { is_playing: true, status: favorites[track % favorites.length] });
  },
});
