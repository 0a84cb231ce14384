/**
 * The `overflow` value that prevents all scrolling. With "hidden", focusing an element outside the visible part would
 * scroll the content, and users couldn't scroll back.
 */
export const OVERFLOW_CLIP = globalThis.CSS?.supports("overflow", "clip") ? "clip" : "hidden";
