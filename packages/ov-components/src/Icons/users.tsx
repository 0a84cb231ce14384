import { box, circle, PERSON } from "./basics";
import { icon, solid } from "./icon";
import { band, cut, place } from "./pen";

const bust = () => band(circle(17.2, 27, 14.6), 1.2) + place(PERSON, 0.06, 9.86, 0.635);

export const IconUserAndroid = icon("IconUserAndroid", () => (
  <>
    {solid(bust())}
    <path
      stroke="currentColor"
      strokeWidth="0.25"
      strokeMiterlimit="10"
      d={
        box(35, 23, 15, 12, 2.5) +
        cut(circle(39.5, 27.5, 1.3) + circle(45.5, 27.5, 1.3) + box(39, 31, 7, 1.2)) +
        box(42, 20, 1, 3.5) +
        circle(42.5, 19.7, 1.2)
      }
    />
  </>
));

export const IconUserWindows = icon("IconUserWindows", () =>
  solid(bust() + band(`${box(36, 20, 13, 12)}M42.5 20V32M36 26H49M34.5 34.5H50.5`, 1.2)),
);

/** A tablet that lies on its side, its button at the left. */
export const IconIpad = icon(
  "IconIpad",
  () => solid(box(0, 7, 50, 36, 4) + cut(box(8, 10, 38, 30)) + cut(circle(4, 25, 1.8))),
  { frame: "0 0 50 50" },
);
