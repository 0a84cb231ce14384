/**
 * Whether the user prefers reduced motion. Use this for animations in code. `app.css` turns off the animations in
 * styles.
 */
export const isMotionReduced = () => matchMedia("(prefers-reduced-motion: reduce)").matches;
