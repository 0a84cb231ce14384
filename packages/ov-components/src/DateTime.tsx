import dayjs from "dayjs";
import esMx from "dayjs/locale/es-mx";
import frCa from "dayjs/locale/fr-ca";
import relativeTime from "dayjs/plugin/relativeTime";
import { getTextLocale } from "ov-components/Locales/locale";
import { DateTime as texts } from "ov-components/Locales/sections/ov_components/DateTime";
import type { Locale } from "ov-components/Locales/Text";
import { useLocale, useTexts } from "ov-components/Locales/useTexts";

dayjs.extend(relativeTime);

/** Names of months and days, and distances in words. English comes with the library. */
const languages: Record<Locale, string | ILocale> = { en_us: "en", fr_ca: frCa, es_mx: esMx };

interface DateTimeProps {
  /** A text in ISO 8601 or as in HTTP headers; a number counts milliseconds. */
  value: Date | string | number;
  /** A part of a sentence: "on Tuesday, March 5, 2019 at 2:07 PM". */
  natural?: boolean;
  /** The distance from now. It grows older only when the owner draws it again. */
  relative?: boolean;
  format?: string | null;
}

/** A point in time, in the user's language and the phone's time zone. */
export function DateTime({ value, natural, relative, format }: DateTimeProps) {
  const { sentencePattern, fullPattern } = useTexts(texts);
  const time = dayjs(value).locale(languages[getTextLocale(useLocale())]);

  function describe() {
    if (!time.isValid()) return "";
    if (natural) return time.format(sentencePattern);
    if (relative) return time.fromNow();
    if (format === undefined) return time.format(fullPattern);
    // An empty pattern would be the library's own default.
    return format && time.format(format);
  }

  return <span data-component-name="DateTime">{describe()}</span>;
}
