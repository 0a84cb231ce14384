import { icon, roundOutline, solid } from "./icon";
import { band, circle } from "./pen";

export const IconSad = icon(
  "IconSad",
  () => (
    <>
      {roundOutline(`${circle(25, 25, 23)}M15 37a13 13 0 0 1 20 0`)}
      {solid(circle(17, 22, 3) + circle(33, 22, 3))}
    </>
  ),
  { frame: "0 0 50 50" },
);

export const IconSmile = icon("IconSmile", () =>
  solid(band(`${circle(27, 27, 23)}${circle(18, 21, 3)}${circle(36, 21, 3)}M13 32a15 15 0 0 0 28 0`, 2)),
);
