import { icon, outline } from "./icon";
import { soften } from "./pen";

export const IconWarning = icon(
  "IconWarning",
  () => outline(`${soften("M27 5L51.5 48.5H2.5z", 3)}M27 20V35M27 39V42`),
  { marker: "IconWarning3" },
);
