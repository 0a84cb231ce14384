import { setLocaleSource } from "ov-components/Locales/locale";
import { expect, test } from "vitest";
import { Formatter } from "./formatter";

test("a date without a time means midnight in the phone's time zone", () => {
  const date = Formatter.getDateObjectFromISODate("2020-01-15");
  expect([date.getDate(), date.getHours()]).toEqual([15, 0]);
  expect(Formatter.getISODateString(date)).toBe("2020-01-15");
});

test("`isISODate` accepts only texts of the form YYYY-MM-DD", () => {
  const texts = ["2019-13-45", " 2019-01-01", "2019-01-01T10:00", "2019-1-1"];
  expect(texts.map(Formatter.isISODate)).toEqual([true, false, false, false]);
});

test("timestamps are formatted in the user's language", () => {
  expect(Formatter.getFriendlyTimestamp("2019-07-09T16:05:00")).toBe("Tuesday, July 9, 2019 4:05 PM");
  expect(Formatter.getFriendlyTimestamp("")).toBe("");
  expect(Formatter.getFriendlyTimestamp("2019-07-09T00:30:00")).toBe("Tuesday, July 9, 2019 12:30 AM");
  setLocaleSource({ getChosenLocale: () => "fr_ca", getPhoneLocale: () => undefined });
  expect(Formatter.getFriendlyTimestamp("2019-07-09T16:05:00")).toBe("mardi 9 juillet 2019 16 h 05");
});
