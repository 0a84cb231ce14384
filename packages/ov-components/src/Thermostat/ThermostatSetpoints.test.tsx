import { controlTimers } from "ov-components/testing/controlTimers";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import type { SetpointPair } from "./setpoints";
import { ThermostatSetpoints } from "./ThermostatSetpoints";

const QUIET_TIME = 500;
const pass = controlTimers();

/** Renders setpoints of 70 and 75 on a page that scrolls. */
function drawEditor() {
  const reports: string[] = [];
  const report = (event: string) => (pair: SetpointPair) =>
    reports.push(`${event} ${pair.setpointHeat} ${pair.setpointCool}`);
  const { element, redraw } = draw(
    <div style={{ height: 500, overflowY: "auto" }}>
      <div style={{ height: 200 }} />
      <ThermostatSetpoints
        setpointHeat={70}
        setpointHeatMin={55}
        setpointHeatMax={90}
        setpointCool={75}
        setpointCoolMin={60}
        setpointCoolMax={99}
        setpointIncrement={1}
        changeBufferMs={QUIET_TIME}
        onChangesStarted={report("start")}
        onChangesEnded={report("end")}
        onChangesCanceled={report("cancel")}
      />
      <div style={{ height: 2000 }} />
    </div>,
  );
  const [cool, heat] = element.querySelectorAll('[data-component-name="PrecisionSlider"]');
  return {
    reports,
    leave: () => redraw(null),
    stepUp: (which: "heat" | "cool") =>
      tap((which === "heat" ? heat : cool).querySelector('[aria-label="up"]') as Element),
    coolHandle: () => centerOf(cool.querySelector('[role="slider"]') as Element),
    announcement: () => element.querySelector("[aria-live]")?.textContent,
  };
}

test("quick changes of both setpoints are reported as one edit, and raising heat also raises cool", async () => {
  const { reports, stepUp, announcement } = drawEditor();
  for (let taps = 0; taps < 4; taps += 1) await stepUp("heat");
  expect(announcement()).toBe("Heat To: 74. Cool To: 77°");
  await stepUp("cool");
  expect(announcement()).toBe("Cool To: 78. Heat To: 74°");
  pass(QUIET_TIME + 50);
  expect(reports).toEqual(["start 70 75", "end 74 78"]);
});

test("a scroll that begins on a slider changes no setpoint, and a tap after it still counts", async () => {
  const { reports, stepUp, coolHandle } = drawEditor();
  const { x, y } = coolHandle();
  // Presses far to the left of the handle. This lowers the cool setpoint so much that the heat setpoint is lowered
  // too.
  await finger.down({ x: x - 50, y });
  for (let up = 20; up <= 100; up += 20) await finger.move({ x: x - 50, y: y - up });
  // Holding the finger still before lifting it keeps the page from scrolling on.
  finger.rest(150);
  await finger.up();
  await stepUp("heat");
  pass(QUIET_TIME + 50);
  expect(reports).toEqual(["start 70 75", "end 71 75"]);
});

test("a setpoint that was pushed by dragging the other one returns when that one is dragged back", async () => {
  const { coolHandle, announcement } = drawEditor();
  const { x, y } = coolHandle();
  await finger.down({ x, y });
  for (const left of [20, 60, 100]) await finger.move({ x: x - left, y });
  expect(announcement()).not.toContain("Heat To: 70");
  for (const left of [60, 20, 0]) await finger.move({ x: x - left, y });
  await finger.up();
  expect(announcement()).toBe("Cool To: 75. Heat To: 70°");
});

test("an edit isn't over while a finger rests on the slider", async () => {
  const { reports, coolHandle } = drawEditor();
  await finger.down(coolHandle());
  pass(QUIET_TIME * 2);
  expect(reports).toEqual(["start 70 75"]);
  await finger.up();
  pass(QUIET_TIME + 50);
  expect(reports).toEqual(["start 70 75", "end 70 75"]);
});

test("an edit is cancelled if its component unmounts", async () => {
  const { reports, stepUp, leave } = drawEditor();
  await stepUp("heat");
  leave();
  pass(QUIET_TIME + 50);
  expect(reports).toEqual(["start 70 75", "cancel 71 75"]);
});
