import "orvela_mobile/flux_like/action_handlers/polling";
import { Store } from "orvela_mobile/flux_like/store";
import { Device } from "orvela_mobile/models/device";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger } from "ov-components/testing/realInput";
import { expect, test, vi } from "vitest";
import { LevelSlider } from "./LevelSlider";

test.each([
  ["stays if the device accepts it", 100],
  ["is reset if the device refuses it", 10],
])("a new level is sent when the finger is lifted, and %s", async (_, finalLevel) => {
  let settle = () => {};
  /** Simulates the request that changes the level. Already shows the new level while the request is running. */
  const send = vi.fn((level: number) => {
    redraw(drawAt(level));
    return new Promise<void>((resolve, reject) => {
      settle = finalLevel === 100 ? resolve : reject;
    });
  });
  const busyTexts: (string | undefined)[] = [];
  const control = {
    model: new Device({ name: "Porch" }),
    isDetailed: true,
    showSpinner: (text?: string) => busyTexts.push(text),
    hideSpinner: () => busyTexts.push("done"),
  };
  const drawAt = (level: number) => (
    <LevelSlider {...{ control, level, send }} max={100} busyText="Setting '#{NAME}#' to #{LEVEL}#" />
  );
  const { element, redraw } = draw(drawAt(20));
  const handle = element.querySelector('[role="slider"]') as HTMLElement;
  const start = centerOf(handle);

  await finger.down(start);
  for (const right of [50, 100, 500]) await finger.move({ ...start, x: start.x + right });
  await expect.poll(() => handle.ariaValueNow).toBe("100");
  expect(Store.locationPolling.disableStack).toBe(1);
  redraw(drawAt(10));
  expect(handle.ariaValueNow).toBe("100");
  expect(send).not.toHaveBeenCalled();

  await finger.up();
  await expect.poll(() => busyTexts).toEqual(["Setting 'Porch' to 100"]);
  expect(send.mock.calls).toEqual([[100]]);
  expect(Store.locationPolling.disableStack).toBe(0);
  expect(handle.ariaValueNow).toBe("100");

  redraw(drawAt(finalLevel));
  settle();
  await expect.poll(() => busyTexts.at(-1)).toBe("done");
  await expect.poll(() => handle.ariaValueNow).toBe(String(finalLevel));
});
