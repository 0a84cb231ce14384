import { DateTime } from "ov-components/DateTime";
import { setLocaleSource } from "ov-components/Locales/locale";
import { draw } from "ov-components/testing/draw";
import { expect, onTestFinished, test } from "vitest";

const afternoon = new Date(2019, 2, 5, 14, 7);
const minutesAgo = (minutes: number) => Date.now() - minutes * 60_000;

test.each([
  [<DateTime key="" value={afternoon} />, "Tuesday, March 5, 2019 2:07 PM"],
  [
    <DateTime key="" value={afternoon.toISOString()} natural relative />,
    "on Tuesday, March 5, 2019 at 2:07 PM",
  ],
  [
    <DateTime key="" value={afternoon.toUTCString()} format="ddd, MM/DD/YY h:mm A" />,
    "Tue, 03/05/19 2:07 PM",
  ],
  [<DateTime key="" value="2019-03-05T00:05:00" format="h:mm A" />, "12:05 AM"],
  [<DateTime key="" value={minutesAgo(5)} relative />, "5 minutes ago"],
  [<DateTime key="" value={afternoon} format="" />, ""],
  [<DateTime key="" value="soon" />, ""],
])("the date in row %# is shown as $1", (view, text) => {
  expect(draw(view).element.textContent).toBe(text);
});

test.each([
  ["fr_ca", "le mardi 5 mars 2019 à 14 h 07, il y a 5 minutes"],
  ["es_mx", "el martes 5 de marzo de 2019, 2:07 PM, hace 5 minutos"],
])("dates and relative times are written as is usual in the locale %s", (locale, text) => {
  setLocaleSource({ getChosenLocale: () => locale, getPhoneLocale: () => undefined });
  onTestFinished(() =>
    setLocaleSource({ getChosenLocale: () => undefined, getPhoneLocale: () => undefined }),
  );
  const { element } = draw(
    <>
      <DateTime value={afternoon} natural />, <DateTime value={minutesAgo(5)} relative />
    </>,
  );
  expect(element.textContent).toBe(text);
});
