import { draw } from "ov-components/testing/draw";
import { expect, test } from "vitest";
import { BatteryIndicator } from "./BatteryIndicator";

test.each([
  ["", 76, "IconBatteryFull"],
  ["", 75, "IconBatteryMostlyFull"],
  ["", 30, "IconBatteryLow"],
  ["", 1, "IconBatteryEmpty"],
  ["", undefined, "IconBatteryEmpty"],
  ["battery_mostly_empty warning", undefined, "IconBatteryLow"],
  ["battery_mostly_empty", 90, "IconBatteryFull"],
  ["battery_full", 10, "IconBatteryFull"],
])("a battery with the icon name %j and a level of %s % is shown as %s", (icon, level, expected) => {
  const { element } = draw(<BatteryIndicator icon={icon} level={level} label="?" />);
  const glyph = element.querySelector("svg") as SVGElement;
  expect(glyph.dataset.componentName).toBe(expected);
  const isRed = getComputedStyle(glyph).color === "rgb(226, 35, 26)";
  expect(isRed).toBe(expected === "IconBatteryLow");
  expect(element.firstElementChild?.ariaLabel).toBe("Battery Level: Unknown");
});
