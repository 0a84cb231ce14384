import { icon, outline, solid } from "./icon";
import { band, box, circle, cut, mirror, place, soften } from "./pen";

const SQUARE_SIGN = { frame: "0 0 876 1024" };
const SKIP_SIGN = { frame: "0 0 950 1024" };

export const IconPlay = icon("IconPlay", () => solid(soften("M50 70L790 512L50 954z", 40)), {
  frame: "0 0 804 1024",
});
export const IconPause = icon(
  "IconPause",
  () => solid(box(78, 152, 300, 720, 40) + box(498, 152, 300, 720, 40)),
  SQUARE_SIGN,
);
export const IconStop = icon("IconStop", () => solid(box(78, 152, 720, 720, 40)), SQUARE_SIGN);

const forward = () => {
  const triangle = soften("M0 142L470 512L0 882z", 30);
  return triangle + place(triangle, 448, 0);
};

export const IconFastForward = icon("IconFastForward", () => solid(forward()), SKIP_SIGN);
export const IconRewind = icon("IconRewind", () => solid(mirror(forward(), 950)), SKIP_SIGN);

export const IconMusic = icon("IconMusic", () =>
  outline(`${circle(12.5, 43, 6.5)}${circle(40.5, 37, 6.5)}M19 43V12L47 6V37M19 20L47 14`),
);

export const IconMicrophone = icon(
  "IconMicrophone",
  () =>
    solid(
      box(209, 60, 240, 540, 120) + band("M94 440v35a235 235 0 0 0 470 0v-35M329 710V920M179 920H479", 76),
    ),
  { frame: "0 0 658 1024" },
);

export const IconRemote = icon(
  "IconRemote",
  () =>
    solid(
      band(
        `${box(2.5, 9, 14, 34, 3)}M5.5 17.5L9.5 13.5L13.5 17.5M5.5 22L9.5 26L13.5 22M5 35L9.5 30.5L14 35M6.5 33.5V39H12.5V33.5` +
          "M6.6 5.6a4.5 4.5 0 0 1 5.8 0M4 2.8a8.5 8.5 0 0 1 11 0",
        1,
      ),
    ),
  { frame: "0 0 19 44" },
);

export const IconEqualizer = icon("IconEqualizer", () =>
  outline(
    `${box(6, 12, 10, 7, 2)}M11 4V12M11 19V50${box(22, 33, 10, 7, 2)}M27 4V33M27 40V50` +
      `${box(38, 12, 10, 7, 2)}M43 4V12M43 19V50`,
  ),
);

/** A clapperboard. */
export const IconMovie = icon("IconMovie", () =>
  outline(
    `${box(5, 22, 44, 27, 2)}M5 30H49M14 22L10 30M25 22L21 30M36 22L32 30M47 22L43 30` +
      place("M0 0H44V-7H0zM8-7L12 0M19-7L23 0M30-7L34 0", 5, 20, 1, -14),
  ),
);

export const IconSnapshot = icon(
  "IconSnapshot",
  () =>
    solid(
      box(30, 230, 1036, 690, 90) +
        soften("M300 300L390 104H706L796 300z", 40) +
        cut(circle(548, 580, 235)) +
        circle(548, 580, 150),
    ),
  { frame: "0 0 1096 1024" },
);

export const IconHD = icon(
  "IconHD",
  () => {
    const h = "M250 270H370V450H520V270H640V754H520V560H370V754H250z";
    const d = "M745 270H900A242 242 0 0 1 900 754H745z";
    const bowl = "M865 380H895A132 132 0 0 1 895 644H865z";
    return solid(box(20, 60, 1325, 904, 130) + cut(h) + cut(d) + bowl);
  },
  { frame: "0 0 1365 1024" },
);
