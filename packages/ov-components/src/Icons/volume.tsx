import { icon, solid } from "./icon";
import { band, soften } from "./pen";

const speaker = () => soften("M0 320H147L448 29V995L147 704H0z", 24);

const waves = (count: number) =>
  [185, 275, 367].slice(0, count).map((half) => {
    const radius = half / 0.44;
    return `M${209 + radius * 0.898} ${512 - half}a${radius} ${radius} 0 0 1 0 ${2 * half}`;
  });

const playing = (name: string, count: number, frame = "0 0 1024 1024") =>
  icon(name, () => solid(speaker() + band(waves(count).join(""), 90)), { frame });

export const IconVolumeMute = icon(
  "IconVolumeMute",
  () => solid(speaker() + band("M605 365L899 659M899 365L605 659", 90)),
  { frame: "0 0 1024 1024" },
);
export const IconVolumeLow = playing("IconVolumeLow", 1);
export const IconVolumeMedium = playing("IconVolumeMedium", 2);
export const IconVolumeHigh = playing("IconVolumeHigh", 3, "0 0 1088 1024");
