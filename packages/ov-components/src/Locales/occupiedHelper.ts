import { commonTexts } from "./commonTexts";

/**
 * The position of a text among the words for "Occupied" in all languages, or -1. Schedules carry the word
 * in the language of whoever saved them.
 */
export function occupiedHelper(text: string): number {
  return [...Object.values(commonTexts.occupied), "occupied"]
    .map((word) => word.toLowerCase())
    .indexOf(text.toLowerCase());
}
