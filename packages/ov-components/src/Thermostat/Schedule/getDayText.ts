import type { TextsIn } from "ov-components/Locales/getTexts";
import type { Schedule } from "ov-components/Locales/sections/ov_components/schedules/Schedule";

/** Translates the server's English name of a day, such as "Mon". */
export const getDayText = (texts: TextsIn<typeof Schedule>, name: string) =>
  texts[name.toLowerCase() as keyof typeof Schedule] ?? name;
