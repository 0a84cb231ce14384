import { flag, list, number, text } from "orvela_mobile/models/fields";
import { defineFeature } from "./defineFeature";

export const Speaker = defineFeature("speaker", {
  fields: {
    is_playing: flag,
    /** The volume in percent. */
    volume: number,
    status: text,
    /** The titles of the music that the user has marked as a favourite. */
    favorites: list(text),
  },
  attributes: ({ is_playing, volume, status, favorites }) => ({
    is_playing,
    volume,
    status,
    favorites,
  }),
  operations: (_device, feature) => ({
    async play() {
      if (!feature.record.is_playing) await feature.perform("play");
    },
    async pause() {
      if (feature.record.is_playing) await feature.perform("pause");
    },
    canSeekPrevious: () => feature.hasAction("seek_previous"),
    canSeekNext: () => feature.hasAction("seek_next"),
    seekPrevious: () => feature.perform("seek_previous"),
    seekNext: () => feature.perform("seek_next"),
    setVolume: (volume: number) => feature.performLatest("set_volume", { volume }, { volume }),
    playFavorite: (title: string) => feature.perform("play_favorite", { title }),
  }),
});
