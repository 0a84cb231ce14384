import { icon, outline } from "./icon";
import { outside, soften } from "./pen";

export const IconWarning = icon(
  "IconWarning",
  () => outline(`${soften("M27 5L51.5 48.5H2.5z", 3)}M27 20V35M27 39V42`),
  { marker: "IconWarning3" },
);

export const IconCloudOff = icon("IconCloudOff", () => {
  const cloud = "M14 43a10.5 10.5 0 0 1 0-21a13 13 0 0 1 25 1.5a9.8 9.8 0 0 1 2 19.5z";
  return outline(`${outside(outside(cloud, 16, 16, 4), 43, 43, 4)}M6 6L48 48`);
});
