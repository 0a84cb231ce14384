import { icon, outline, solid } from "./icon";
import { band, box } from "./pen";

const BATTERY = `${box(13, 6.5, 28, 44, 6)}M21 6.5v-1a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v1`;

const charged = (name: string, bars: number) =>
  icon(name, () => {
    const levels = [36, 23, 10].slice(0, bars);
    return solid(band(BATTERY, 2) + levels.map((y) => box(15.5, y, 23, 11, 1)).join(""));
  });

export const IconBatteryEmpty = icon("IconBatteryEmpty", () => outline(BATTERY));
export const IconBatteryLow = charged("IconBatteryLow", 1);
export const IconBatteryMostlyFull = charged("IconBatteryMostlyFull", 2);
export const IconBatteryFull = charged("IconBatteryFull", 3);
