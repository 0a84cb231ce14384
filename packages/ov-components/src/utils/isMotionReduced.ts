/** Whether the phone's owner wants things to be in place at once; the slides in styles are ended by `app.css`. */
export const isMotionReduced = () => matchMedia("(prefers-reduced-motion: reduce)").matches;
