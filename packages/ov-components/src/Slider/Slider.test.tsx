import { Slider } from "ov-components/Slider";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger, keepBusy, mouse, nextEvent, type Place } from "ov-components/testing/realInput";
import { expect, onTestFinished, test } from "vitest";
import { page } from "vitest/browser";

/**
 * Renders a slider with the value 50 on a page that scrolls. The slider's track is 200 px long, so one step is 2 px.
 */
function drawSlider() {
  const reports: string[] = [];
  const drawPage = () => (
    <div style={{ height: 400, overflowY: "auto" }}>
      <Slider
        style={{ width: 200, margin: "150px 40px" }}
        min={0}
        max={100}
        value={50}
        onDragStart={(value) => reports.push(`start ${value}`)}
        onChange={(value) => reports.push(`change ${value}`)}
        onDragEnd={(value, isAborted) => reports.push(`${isAborted ? "abort" : "end"} ${value}`)}
      />
      <div style={{ height: 2000 }} />
    </div>
  );
  const { element, redraw } = draw(drawPage());
  const scrollable = element.firstElementChild as HTMLElement;
  const handle = element.querySelector('[role="slider"]') as HTMLElement;
  const center = centerOf(handle);
  return {
    reports,
    scrollable,
    center,
    redraw: () => redraw(drawPage()),
    shownValue: () => Number(handle.getAttribute("aria-valuenow")),
  };
}

/** The style of sliders in a list. The margins make the touch areas of neighbouring sliders adjacent. */
const row = { width: 200, margin: "22px 40px" };

const from = ({ x, y }: Place, right: number, down = 0) => ({ x: x + right, y: y + down });

test("a handle grabbed beside its centre doesn't jump and keeps its distance to the mouse", async () => {
  const { reports, center } = drawSlider();
  await mouse.down(from(center, 10));
  await mouse.move(from(center, 30));
  await mouse.up(from(center, 30));
  expect(reports).toEqual(["start 50", "change 50", "change 60", "end 60"]);
});

test("a tap on the bar moves the handle there", async () => {
  const { reports, center, shownValue } = drawSlider();
  await finger.tap(from(center, -60));
  expect(reports).toEqual(["start 20", "change 20", "end 20"]);
  expect(shownValue()).toBe(20);
});

test("a quick drag beyond the end of the slider sets its highest value", async () => {
  const { reports, center } = drawSlider();
  await finger.down(center);
  for (const right of [20, 40, 60, 80, 300]) await finger.move(from(center, right));
  await finger.up();
  expect(reports.at(-1)).toBe("end 100");
  expect(reports).toContain("change 100");
});

test.each([
  ["a slow scroll", 25, [0, -160]],
  ["a flick", 1, [0, -160]],
  ["a diagonal scroll", 25, [70, -90]],
])("%s that begins on the bar scrolls the page and changes no value", async (_case, pause, [right, down]) => {
  const { reports, scrollable, center, shownValue } = drawSlider();
  const pressedAt = from(center, 40);
  await finger.down(pressedAt);
  for (let part = 0.1; part < 1.05; part += 0.1) {
    await finger.move(from(pressedAt, right * part, down * part));
    finger.rest(pause);
  }
  await finger.up();

  await expect.poll(() => scrollable.scrollTop).toBeGreaterThan(20);
  expect(reports.filter((report) => !report.startsWith("change"))).toEqual(["start 70", "abort 50"]);
  expect(shownValue()).toBe(50);
});

test.each([
  ["smoothly", 0],
  ["at a low frame rate", 110],
])("a touch that stops a page while it scrolls %s doesn't change a slider", async (_pace, frameTime) => {
  const starts: number[] = [];
  const names = Array.from({ length: 200 }, (_, number) => `slider ${number}`);
  const sliders = names.map((name) => (
    <Slider key={name} min={0} max={100} value={50} style={row} onDragStart={(value) => starts.push(value)} />
  ));
  const { element } = draw(
    <div style={{ height: 400, overflowY: "auto" }} onScroll={() => keepBusy(frameTime)}>
      {sliders}
    </div>,
  );
  const touchBar = () => finger.tap({ x: 100, y: 200 });

  await finger.flick({ x: 10, y: 380 }, 240);
  await expect.poll(() => element.firstElementChild?.scrollTop).toBeGreaterThan(240);
  const end = nextEvent("scrollend");
  await touchBar();
  await end;
  expect(starts).toEqual([]);

  await touchBar();
  expect(starts).toHaveLength(1);
});

test("a drag that the system cancels doesn't change the value", async () => {
  const { reports, center, shownValue } = drawSlider();
  await finger.down(center);
  await finger.move(from(center, 40));
  await finger.cancel();
  // Waits until the slider has reported the aborted drag, since `finger.cancel` resolves earlier.
  await expect.poll(() => reports.at(-1)).toBe("abort 50");
  expect(shownValue()).toBe(50);
});

test.each<[string, ((place: Place, scrollable: Element) => Promise<void>)?]>([
  ["a slider that moves during a drag"],
  [
    "a slider on a phone that is rotated during a drag",
    async (place, scrollable) => {
      await page.viewport(844, 390);
      onTestFinished(() => page.viewport(390, 844));
      const scroll = nextEvent("scroll");
      scrollable.scrollTop = 20;
      await scroll;
      await finger.move(place);
    },
  ],
])("%s reports the value that is shown", async (_, turn) => {
  const { reports, scrollable, center, shownValue } = drawSlider();
  await finger.down(center);
  await finger.move(from(center, 40));
  await expect.poll(shownValue).toBe(70);
  scrollable.style.paddingLeft = "60px";
  await turn?.(from(center, 50), scrollable);
  await finger.up();
  expect(reports.at(-1)).toBe("end 70");
});

test("a second finger neither moves the handle nor ends the drag", async () => {
  const { reports, center } = drawSlider();
  await finger.down(center);
  await finger.move(from(center, 40));
  await finger.down(from(center, -90), 1);
  await finger.move(from(center, -70), 1);
  await finger.up(1);
  finger.rest(60);
  await finger.move(from(center, 60));
  await finger.up();
  expect(reports).toEqual(["start 50", "change 50", "change 70", "change 80", "end 80"]);
});

test("a render during a drag keeps the handle under the finger, and one after the drag shows the parent's value", async () => {
  const { center, redraw, shownValue } = drawSlider();
  await finger.down(center);
  await finger.move(from(center, 40));
  redraw();
  expect(shownValue()).toBe(70);
  await finger.up();
  redraw();
  expect(shownValue()).toBe(50);
});
