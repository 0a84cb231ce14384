import dayjs from "dayjs";
import esMx from "dayjs/locale/es-mx";
import frCa from "dayjs/locale/fr-ca";
import relativeTime from "dayjs/plugin/relativeTime";
import { getTextLocale } from "ov-components/Locales/locale";
import { DateTime as texts } from "ov-components/Locales/sections/ov_components/DateTime";
import type { Locale } from "ov-components/Locales/Text";
import { useLocale, useTexts } from "ov-components/Locales/useTexts";

dayjs.extend(relativeTime);

/**
 * The names of months and days and the texts of relative times, in the format of dayjs, which itself includes only
 * English.
 */
const languages: Record<Locale, string | ILocale> = { en_us: "en", fr_ca: frCa, es_mx: esMx };

interface DateTimeProps {
  /** A date, a string in the format of ISO 8601 or of HTTP headers, or the number of milliseconds since 1970. */
  value: Date | string | number;
  /** Formats the date as a part of a sentence: "on Tuesday, March 5, 2019 at 2:07 PM". */
  natural?: boolean;
  /** Shows the time from now, such as "2 hours ago". The text is only updated when the parent renders again. */
  relative?: boolean;
  format?: string | null;
}

/** Shows a date and time in the user's language and the phone's time zone. */
export function DateTime({ value, natural, relative, format }: DateTimeProps) {
  const { sentencePattern, fullPattern } = useTexts(texts);
  const time = dayjs(value).locale(languages[getTextLocale(useLocale())]);

  function describe() {
    if (!time.isValid()) return "";
    if (natural) return time.format(sentencePattern);
    if (relative) return time.fromNow();
    if (format === undefined) return time.format(fullPattern);
    // Returns an empty text for an empty format, for which dayjs would use its default format.
    return format && time.format(format);
  }

  return <span data-component-name="DateTime">{describe()}</span>;
}
