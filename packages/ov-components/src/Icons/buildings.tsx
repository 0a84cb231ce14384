import { icon, solid } from "./icon";
import { band } from "./pen";

export const IconBuilding = icon(
  "IconBuilding",
  () =>
    solid(
      band("M12 60V6a2 2 0 0 1 2-2H50a2 2 0 0 1 2 2V60M26 60V46H38V60M32 46V60M3 60H61", 2.8) +
        band("M22 14V20M32 14V20M42 14V20M22 29V35M32 29V35M42 29V35", 4),
    ),
  { frame: "0 0 64 64" },
);
