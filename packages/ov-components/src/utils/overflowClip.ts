/** Focusing what lies outside would scroll a hidden overflow, and nothing would ever scroll it back. */
export const OVERFLOW_CLIP = globalThis.CSS?.supports("overflow", "clip") ? "clip" : "hidden";
