/** Editing a thermostat's schedule in the demo. */

import { http } from "orvela_mobile/http/client";
import { button } from "orvela_mobile/testing/screen";
import { startSignedOutApp } from "orvela_mobile/testing/startApp";
import { centerOf, finger, mouse } from "ov-components/testing/realInput";
import { click, tap } from "ov-components/testing/tap";
import { sleep } from "ov-components/utils/sleep";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

startSignedOutApp();
http.answerDelay = 0;

async function dragByFinger(handle: Element, distance: number) {
  const { x, y } = centerOf(handle);
  await finger.down({ x, y });
  // Keeps the finger on the handle for a moment, since a handle can only be dragged after a long press.
  await sleep(350);
  await finger.move({ x: x + distance, y });
  await finger.up();
}

async function dragByMouse(handle: Element, distance: number) {
  const { x, y } = centerOf(handle);
  await mouse.drag({ x, y }, { x: x + distance, y });
}

/** Returns the times that the schedule's handles with this name show. */
const getTimes = (name: string) =>
  page
    .getByRole("slider", { name })
    .elements()
    .map((handle) => handle.getAttribute("aria-valuetext"));

test.each([
  // Tests the mouse before the touch screen, since the app ignores mouse events for a second after a touch.
  ["a desktop by mouse", 1280, 800, click, dragByMouse],
  ["a phone by touch", 390, 844, tap, dragByFinger],
])("a schedule can be edited, undone, loaded and applied on %s", async (_, width, height, act, drag) => {
  await page.viewport(width, height);
  const press = (name: string | RegExp) => act(page.getByRole("button", { name, exact: true }).first());
  const find = (name: string) => page.getByRole("slider", { name }).first().element();
  await press("Explore Demo");
  await press("OK");
  await act(page.getByText("Springfield"));
  await press("Schedules");
  await expect.poll(() => getTimes("Monday")).toEqual(["7:30 AM", "4:30 PM"]);

  await drag(find("Every day"), 44);
  await expect.poll(() => getTimes(", Occupied")).toEqual(Array(7).fill("8:30 AM"));
  await drag(find("Monday"), -22);
  await expect.poll(() => getTimes("Monday")).toEqual(["8:00 AM", "4:30 PM"]);
  expect(getTimes("Tuesday")).toEqual(["8:30 AM", "4:30 PM"]);

  await press("Add Period");
  await press("Add Period: Monday, 12:00 AM - 8:00 AM");
  await press("Done");
  await expect.poll(() => getTimes("Monday")).toHaveLength(4);
  await press("Remove Period");
  await press("Remove Period: Monday, 3:30 AM - 4:30 AM");
  await expect.poll(() => getTimes("Monday")).toHaveLength(2);
  await press("Undo");
  await expect.poll(() => getTimes("Monday")).toHaveLength(4);
  await press("Done");

  await press("Load");
  await act(page.getByText("Weekday Only"));
  await act(button("Load").last());
  await expect.poll(() => getTimes("Sunday")).toEqual([]);
  expect(getTimes("Monday")).toEqual(["7:30 AM", "4:30 PM"]);

  await press("Apply");
  await press("No");
  await expect.element(page.getByText("Fan Mode")).toBeVisible();
});
