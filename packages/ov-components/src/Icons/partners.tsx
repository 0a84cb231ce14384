import { icon, roundOutline, solid } from "./icon";
import { band, circle, cut, place, soften } from "./pen";
import { DROP, QUESTION_HOOK } from "./shapes";

const STRUCTURE = { frame: "0 0 1067 1024" };

/** A house with a detached roof and `mark` cut out of its walls. */
const structure = (mark: string) =>
  soften("M533.5 0L1067 400L1005 483L533.5 130L62 483L0 400z", 20) +
  soften("M533.5 215L905 493V1024H162V493z", 16) +
  cut(mark);

export const IconNestHomeIcon = icon(
  "IconNestHomeIcon",
  () => solid(structure("M408 1024V730a125 125 0 0 1 250 0V1024z")),
  STRUCTURE,
);

export const IconNestAwayIcon = icon(
  "IconNestAwayIcon",
  () => {
    const walker =
      "M-14-68H18L46-22L34-12L16-34L18 12L46 98L26 106L2 40L-26 106L-46 98L-18 12L-14-34L-38-4L-48-14z";
    return solid(structure(place(soften(walker, 5) + circle(4, -98, 21), 690, 730, 2.1)));
  },
  STRUCTURE,
);

export const IconNestUnknownIcon = icon(
  "IconNestUnknownIcon",
  () => solid(structure(band(place(QUESTION_HOOK, 533.5, 560, 105), 80) + circle(533.5, 930, 50))),
  STRUCTURE,
);

/** A hub with three devices around it. */
export const IconInsynctive = icon("IconInsynctive", () =>
  solid(
    band("M27 32L27 14M27 32L42.6 41M27 32L11.4 41", 2) +
      [circle(27, 32, 7), circle(27, 13, 5), circle(43.5, 41.5, 5), circle(10.5, 41.5, 5)].join(""),
  ),
);

export const IconRachioLogo = icon(
  "IconRachioLogo",
  () => solid(circle(512, 512, 480) + cut(place(DROP, 188, 152, 12))),
  { frame: "0 0 1024 1024" },
);

export const IconZWave = icon("IconZWave", () =>
  roundOutline("M8 24H29L10 47H31M24 16a15 15 0 0 1 13 13M25 7a24 24 0 0 1 21 21"),
);

/** A roof in a ring: the platform's logo. */
export const IconOrvelaLogo = icon("IconOrvelaLogo", () =>
  roundOutline(`${circle(27, 27, 23)}M16.5 28L27 17.5L37.5 28M20.3 25V37.5H33.7V25`),
);
