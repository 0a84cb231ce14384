import { icon, outline, roundOutline, solid } from "./icon";
import { band, box, circle, place } from "./pen";
import { QUESTION_HOOK } from "./shapes";

export const IconInfo = icon("IconInfo", () =>
  outline(circle(27, 27, 23) + circle(27, 15.5, 2.5) + box(24.5, 22, 5, 18, 1)),
);

export const IconHelp = icon("IconHelp", () =>
  roundOutline(`${circle(27, 27, 22.5)}${place(QUESTION_HOOK, 27, 20, 7)}M27 40.5v1.4`),
);

export const IconQuestion = icon(
  "IconQuestion",
  () => solid(band(place(QUESTION_HOOK, 512, 270, 185), 150) + circle(512, 925, 88)),
  { frame: "0 0 1024 1024" },
);

export const IconQuestionCommercial = icon(
  "IconQuestionCommercial",
  () =>
    solid(
      band(circle(32, 32, 30.1) + place(QUESTION_HOOK, 32, 22, 8.5), 2.8) +
        band(circle(32, 49.15, 3.54), 1.75),
    ),
  { frame: "0 0 64 64" },
);
