import dayjs from "dayjs";
import relativeTime from "dayjs/plugin/relativeTime";

dayjs.extend(relativeTime);

interface DateTimeProps {
  /** A text in ISO 8601 or as in HTTP headers; a number counts milliseconds. */
  value: Date | string | number;
  /** A part of a sentence: "on Tuesday, March 5, 2019 at 2:07 PM". */
  natural?: boolean;
  /** The distance from now. It grows older only when the owner draws it again. */
  relative?: boolean;
  format?: string | null;
}

/** A point in time, in English in every language and in the phone's time zone. */
export function DateTime({ value, ...form }: DateTimeProps) {
  return <span data-component-name="DateTime">{describe(dayjs(value).locale("en"), form)}</span>;
}

function describe(time: dayjs.Dayjs, { natural, relative, format }: Omit<DateTimeProps, "value">) {
  if (!time.isValid()) return "";
  if (natural) return time.format("[on] dddd, MMMM D, YYYY [at] h:mm A");
  if (relative) return time.fromNow();
  if (format === undefined) return time.format("dddd, MMMM D, YYYY h:mm A");
  // An empty pattern would be the library's own default.
  return format && time.format(format);
}
