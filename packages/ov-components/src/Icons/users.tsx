import { icon, outline, solid } from "./icon";
import { band, box, circle, cut, place } from "./pen";

/** Head and shoulders inside a ring of radius 23 around the centre. */
const person = () => `${circle(27, 20, 8.5)}M12.2 44.6A15 15 0 0 1 41.8 44.6A23 23 0 0 1 12.2 44.6z`;

export const IconUser = icon("IconUser", () => solid(band(circle(27, 27, 23), 2) + person()));

const bust = () => band(circle(17.2, 27, 14.6), 1.2) + place(person(), 0.06, 9.86, 0.635);

export const IconUserMobile = icon("IconUserMobile", () =>
  solid(
    bust() +
      band(
        "M41.5 35.5H36a1.5 1.5 0 0 1-1.5-1.5V20a1.5 1.5 0 0 1 1.5-1.5h9a1.5 1.5 0 0 1 1.5 1.5V22M34.5 31.5H41.5",
        1.2,
      ) +
      circle(39, 33.5, 0.8) +
      band(`${box(44, 24.5, 7, 11, 1.2)}M44 32.5H51`, 1.2) +
      circle(47.5, 34, 0.6),
  ),
);

export const IconUserBrowser = icon("IconUserBrowser", () => (
  <>
    {solid(bust())}
    {outline(`${box(34.5, 20, 16.5, 14, 1)}M34.5 25H51M36 22.5h1M38 22.5h1${box(41, 21.7, 8.5, 1.6)}`, {
      strokeWidth: "1",
    })}
  </>
));

export const IconSupport = icon("IconSupport", () =>
  outline(
    "M13 27V25A14 14 0 0 1 41 25V29A14 14 0 0 1 13 29V25M13 25A18 18 0 0 0 28 17A18 18 0 0 0 41 25" +
      `M7 27V25A20 20 0 0 1 47 25M43 25h4a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2h-4z` +
      "M46 36v2a10 10 0 0 1-10 10H30",
    { strokeLinecap: "round", strokeLinejoin: "round" },
  ),
);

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
