/** Whether the user prefers reduced motion. Animations in styles are turned off by `app.css`; this is for those in code. */
export const isMotionReduced = () => matchMedia("(prefers-reduced-motion: reduce)").matches;
