import { draw } from "ov-components/testing/draw";
import { centerOf, finger, mouse } from "ov-components/testing/realInput";
import { sleep } from "ov-components/utils/sleep";
import { useRef, useState } from "react";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import type { ScheduleDays } from "./_utils";
import { ThermostatSchedule } from "./index";

const makeWeek = (...starts: number[]): ScheduleDays =>
  ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"].map((name) => ({
    name,
    periods: starts.map((time, index) => ({ name: index % 2 ? "Occupied" : "Unoccupied", time })),
  }));

interface EditedWeekProps {
  days?: ScheduleDays;
  isCommercial?: boolean;
  isRemovingPeriod?: boolean;
}

function EditedWeek(props: EditedWeekProps) {
  const { days = makeWeek(0, 120, 990), isCommercial = true, isRemovingPeriod = false } = props;
  const [schedule, setSchedule] = useState(days);
  return (
    <ThermostatSchedule
      schedule={schedule}
      isCommercial={isCommercial}
      isAddingPeriod={false}
      isRemovingPeriod={isRemovingPeriod}
      scrollableRef={useRef(null)}
      onChangeSchedule={setSchedule}
      onError={() => {}}
    />
  );
}

const find = (name: string) => page.getByRole("slider", { name }).element();
const getOpenings = () =>
  page
    .getByRole("slider", { name: ", Occupied" })
    .elements()
    .map((handle) => handle.getAttribute("aria-valuetext"));
const getScrollLeft = () =>
  document.querySelector('[data-component-name="ScrollableWithIndicators"]')?.scrollLeft;

/** Waits until a finger that is held on a handle can drag the handle. */
const hold = () => sleep(350);
const closed = Array(6).fill("2:00 AM");

/** The controls that are partly covered, and so can't be pressed on their whole area. */
function findCovered(controls: Element[]) {
  return controls.filter((control) => {
    const { left, right, top, bottom } = control.getBoundingClientRect();
    const points = [left + 2, (left + right) / 2, right - 2].flatMap((x) =>
      [top + 2, (top + bottom) / 2, bottom - 2].map((y) => [x, y]),
    );
    return points.some(([x, y]) => !control.contains(document.elementFromPoint(x, y)));
  });
}

test.each([{ isCommercial: true }, { isCommercial: false }])(
  "the controls of periods that start half an hour apart don't cover each other, %o",
  async (edition) => {
    const days = makeWeek(0, 120, 150, 180, 210, 240);
    const { redraw } = draw(<EditedWeek {...edition} days={days} />);
    const handles = page.getByRole("slider");
    // Five handles for each day and five in the header. In the residential edition the first period of each day can
    // be moved too.
    expect(handles.elements()).toHaveLength(edition.isCommercial ? 40 : 48);
    expect(findCovered(handles.elements())).toEqual([]);

    redraw(<EditedWeek {...edition} days={days} isRemovingPeriod />);
    const signs = page.getByRole("button", { name: "Remove Period" });
    expect(signs.elements()).toHaveLength(edition.isCommercial ? 21 : 42);
    expect(findCovered(signs.elements())).toEqual([]);
  },
);

test("a period of two hours has room for its name and setpoints, even with half degrees", () => {
  const [wake, away] = [
    { name: "Wake", time: 360, value: { heat: 20.5, cool: 24.5 } },
    { name: "Away", time: 480, value: { heat: 17, cool: 28 } },
  ];
  draw(<EditedWeek days={[{ name: "Mon", periods: [wake, away] }]} isCommercial={false} />);
  const setpoint = page.getByText("20.5°").element();
  const period = setpoint.closest('[data-component-name="Period"]');
  // A setpoint that doesn't fit would wrap below the cell and be hidden.
  expect(setpoint.getBoundingClientRect().bottom).toBeLessThan(
    Number(period?.getBoundingClientRect().bottom),
  );
});

test("a handle follows the finger that holds it, and other fingers move nothing", async () => {
  draw(<EditedWeek />);
  const monday = centerOf(find("Monday, Occupied"));
  const tuesday = centerOf(find("Tuesday, Occupied"));
  await finger.down(monday);
  await hold();
  await finger.down(tuesday, 1);
  await finger.move({ x: tuesday.x + 66, y: tuesday.y }, 1);
  await finger.move({ x: monday.x + 22, y: monday.y });
  await expect.element(page.getByText("2:30", { exact: true }).last()).toBeVisible();
  await finger.up(1);
  await finger.move({ x: monday.x + 44, y: monday.y + 200 });
  await finger.up();
  expect(getOpenings()).toEqual(["3:00 AM", ...closed]);
  expect(getScrollLeft()).toBe(0);
});

test("a touch that the system cancels moves no period, and the next touch can scroll the schedule", async () => {
  draw(<EditedWeek />);
  const { x, y } = centerOf(find("Monday, Occupied"));
  await finger.down({ x, y });
  await hold();
  await finger.cancel();
  await finger.down({ x: x + 150, y });
  for (const distance of [20, 50, 80]) await finger.move({ x: x + 150 - distance, y });
  await finger.up();
  await expect.poll(getScrollLeft).toBeGreaterThan(0);
  expect(getOpenings()).toEqual(["2:00 AM", ...closed]);
});

test("a quick swipe over a handle doesn't move the period", async () => {
  draw(<EditedWeek />);
  const { x, y } = centerOf(find("Monday, Occupied"));
  await finger.down({ x, y });
  await finger.move({ x: x + 66, y });
  await finger.up();
  await hold();
  expect(getOpenings()).toEqual(["2:00 AM", ...closed]);
});

test("a drag ends if the mouse button is released outside the window", async () => {
  draw(<EditedWeek />);
  const { x, y } = centerOf(page.getByRole("slider", { name: "Every day" }).first().element());
  await mouse.down({ x, y });
  await mouse.move({ x: x + 22, y });
  await expect.poll(getOpenings).toEqual(Array(7).fill("2:30 AM"));
  window.dispatchEvent(new MouseEvent("mousemove", { clientX: x + 44, clientY: y, buttons: 0 }));
  await mouse.move({ x: x + 66, y });
  await mouse.up({ x: x + 66, y });
  expect(getOpenings()).toEqual(Array(7).fill("2:30 AM"));
});
