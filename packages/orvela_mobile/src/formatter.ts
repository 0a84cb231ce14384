import dayjs from "dayjs";

const ISO_DATE = /^\d{4}-\d{2}-\d{2}$/;

/** Dates as the server writes them and as lists show them. */
export const Formatter = {
  /** "Tuesday, July 9, 2019 4:05 PM", in the phone's time zone and in English in every language. */
  getFriendlyTimestamp(dateTime: string): string {
    return dayjs(dateTime).locale("en").format("dddd, MMMM D, YYYY h:mm A");
  },

  getISODateString(date: Date): string {
    return dayjs(date).format("YYYY-MM-DD");
  },

  isISODate(text: string): boolean {
    return ISO_DATE.test(text);
  },

  /** A date without a time means midnight on the phone, where `new Date` would take it as UTC. */
  getDateObjectFromISODate(text: string): Date {
    return new Date(ISO_DATE.test(text) ? `${text}T00:00` : text);
  },
};
