import { getLanguageTag } from "ov-components/Locales/locale";

const ISO_DATE = /^\d{4}-\d{2}-\d{2}$/;

/**
 * Formats dates for the server and for lists. Uses no date library, since that would make the start of the app
 * slower.
 */
export const Formatter = {
  /**
   * Formats a date as "Tuesday, July 9, 2019 4:05 PM", in the user's language and the phone's time zone. Returns an
   * empty string for an invalid date.
   */
  getFriendlyTimestamp(dateTime: string): string {
    const date = new Date(dateTime);
    if (Number.isNaN(date.getTime())) return "";
    const language = getLanguageTag();
    const day = date.toLocaleDateString(language, {
      weekday: "long",
      year: "numeric",
      month: "long",
      day: "numeric",
    });
    const time = date.toLocaleTimeString(language, { hour: "numeric", minute: "2-digit" });
    // Replaces the narrow no-break space that some browsers use before "PM".
    return `${day} ${time}`.replaceAll("\u202f", " ");
  },

  getISODateString(date: Date): string {
    const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
    return parts.map((part) => String(part).padStart(2, "0")).join("-");
  },

  isISODate(text: string): boolean {
    return ISO_DATE.test(text);
  },

  /**
   * Parses a date. A date without a time means midnight in the phone's time zone, and not in UTC as with `new Date`.
   */
  getDateObjectFromISODate(text: string): Date {
    return new Date(ISO_DATE.test(text) ? `${text}T00:00` : text);
  },
};
