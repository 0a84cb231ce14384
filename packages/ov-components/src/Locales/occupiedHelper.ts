import { commonTexts } from "./commonTexts";

/**
 * The index of a text among the words for "Occupied" in all languages, or -1. Schedules contain the word in the
 * language of the user who saved them.
 */
export function occupiedHelper(text: string): number {
  return [...Object.values(commonTexts.occupied), "occupied"]
    .map((word) => word.toLowerCase())
    .indexOf(text.toLowerCase());
}
