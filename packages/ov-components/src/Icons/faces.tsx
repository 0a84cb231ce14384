import { circle } from "./basics";
import { icon, solid } from "./icon";
import { band } from "./pen";

export const IconSmile = icon("IconSmile", () =>
  solid(band(`${circle(27, 27, 23)}${circle(18, 21, 3)}${circle(36, 21, 3)}M13 32a15 15 0 0 0 28 0`, 2)),
);
