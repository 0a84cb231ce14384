import { ColorSets } from "ov-components/ColorsProvider/ColorSets";
import type { IconProps } from "ov-components/IconBase";
import { IconCircledCheckmark, IconFanOn, IconLocked, IconWarning } from "ov-components/Icons";
import type { ReactElement } from "react";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { expect, test } from "vitest";

const { RED, WARNING } = ColorSets.vantor;

function draw(icon: ReactElement) {
  const element = document.createElement("div");
  flushSync(() => createRoot(element).render(icon));
  return element.firstElementChild as SVGSVGElement;
}

const css = (color: string) => {
  const { style } = document.createElement("i");
  style.color = color;
  return style.color;
};

test.each<[string, IconProps, string]>([
  ["the text around it if it has no state", {}, ""],
  ["the state `alert`", { modifiers: ["alert"] }, RED],
  ["the last of its states that has a colour", { modifiers: ["disconnected", "warning", "on"] }, WARNING],
  ["`color`, not its state", { modifiers: ["alert"], color: "blue" }, "blue"],
  ["`style`, not `color`", { modifiers: ["alert"], color: "blue", style: { color: "green" } }, "green"],
])("an icon takes its colour from %s", (_source, props, color) => {
  expect(draw(<IconLocked {...props} />).style.color).toBe(css(color));
});

test.each<[string, IconProps, string, string]>([
  ["the text around it", {}, "1em", "1em"],
  ["the text around it if `size` is 0", { size: 0 }, "1em", "1em"],
  ["`size`", { size: 24 }, "24", "24"],
  ["`size`, but its height from `style`", { size: "2em", style: { height: "10px" } }, "2em", "10px"],
  ["the attribute `width`, not `size`", { size: 24, width: "7" }, "7", "24"],
])("an icon takes its size from %s", (_source, props, width, height) => {
  const svg = draw(<IconLocked {...props} />);
  expect([svg.getAttribute("width"), svg.getAttribute("height")]).toEqual([width, height]);
});

test("callers can set an icon's `viewBox`, style and attributes, but not its `data-component-name`", () => {
  const svg = draw(<IconWarning viewBox="0 0 10 10" aria-label="Caution" data-component-name="Mine" />);
  expect(svg.getAttribute("viewBox")).toBe("0 0 10 10");
  expect(svg.getAttribute("aria-label")).toBe("Caution");
  expect(svg.getAttribute("data-component-name")).toBe("IconWarning3");

  expect(draw(<IconFanOn style={{ margin: 1 }} />).style.overflow).toBe("visible");
  expect(draw(<IconFanOn style={{ overflow: "hidden" }} />).style.overflow).toBe("hidden");
});

test("the icon of a wizard's step shows the step's number, or a check mark if the step is done", () => {
  expect(draw(<IconCircledCheckmark>{2}</IconCircledCheckmark>).textContent).toBe("2");
  expect(draw(<IconCircledCheckmark>{0}</IconCircledCheckmark>).querySelector("text")).toBeNull();

  const done = draw(<IconCircledCheckmark checked />);
  expect(done.querySelectorAll("path")).toHaveLength(2);
  expect(done.hasAttribute("checked")).toBe(false);
});
