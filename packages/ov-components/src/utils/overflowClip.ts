/**
 * The `overflow` value that prevents all scrolling. With "hidden", focusing an element outside would scroll the
 * content, and users couldn't scroll it back.
 */
export const OVERFLOW_CLIP = globalThis.CSS?.supports("overflow", "clip") ? "clip" : "hidden";
