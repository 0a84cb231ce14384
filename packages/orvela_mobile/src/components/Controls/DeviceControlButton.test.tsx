import { draw } from "ov-components/testing/draw";
import { afterTap } from "ov-components/testing/tap";
import { expect, test, vi } from "vitest";
import { DeviceControlButton } from "./DeviceControlButton";

test("a tap right after the button's text has changed is ignored", async () => {
  const now = vi.spyOn(performance, "now").mockReturnValue(10_000);
  const onTap = vi.fn();
  const { element, redraw } = draw(<DeviceControlButton buttonLabel="Close" onTap={onTap} />);
  const tapAt = async (time: number) => {
    now.mockReturnValue(time);
    element.querySelector<HTMLElement>("[role=button], button")?.click();
    await afterTap();
    return onTap.mock.calls.length;
  };
  expect(await tapAt(10_010)).toBe(1);
  now.mockReturnValue(20_000);
  redraw(<DeviceControlButton buttonLabel="Open" onTap={onTap} />);
  expect(await tapAt(20_400)).toBe(1);
  expect(await tapAt(20_700)).toBe(2);
  now.mockRestore();
});
