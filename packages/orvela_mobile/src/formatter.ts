import { getLanguageTag } from "ov-components/Locales/locale";

const ISO_DATE = /^\d{4}-\d{2}-\d{2}$/;

/** Dates as the server writes them and as lists show them. A start loads this: no library for so little. */
export const Formatter = {
  /** "Tuesday, July 9, 2019 4:05 PM", in the user's language and the phone's time zone. Empty for what is no time. */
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
    // Some browsers put a narrow blank before "PM".
    return `${day} ${time}`.replaceAll("\u202f", " ");
  },

  getISODateString(date: Date): string {
    const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
    return parts.map((part) => String(part).padStart(2, "0")).join("-");
  },

  isISODate(text: string): boolean {
    return ISO_DATE.test(text);
  },

  /** A date without a time means midnight on the phone, where `new Date` would take it as UTC. */
  getDateObjectFromISODate(text: string): Date {
    return new Date(ISO_DATE.test(text) ? `${text}T00:00` : text);
  },
};
