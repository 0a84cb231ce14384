import { commonTexts } from "./commonTexts";

/**
 * The position of a text among the words for "Occupied" in all languages, or -1. Schedules carry the word
 * in the language of whoever saved them.
 */
export function occupiedHelper(text: string): number {
  const { en_us, fr_ca, es_mx } = commonTexts.occupied;
  return [en_us, fr_ca, es_mx, "occupied"].map((word) => word.toLowerCase()).indexOf(text.toLowerCase());
}
