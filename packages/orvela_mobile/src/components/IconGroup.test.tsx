import type { ServerIcon } from "orvela_mobile/models/device";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { draw } from "ov-components/testing/draw";
import { expect, test } from "vitest";
import { IconGroup } from "./IconGroup";
import { IconGroupTileWrapper } from "./Tiles/IconGroupTileWrapper";

const PLAIN = ["sun", "moon", "heart", "star", "key", "bell", "globe"];
const thermostat = (temperature: number) => ({
  name: "thermostat",
  modifiers: [`temperature-${temperature}`],
});

function drawOnTile(specification: ServerIcon, unique = true) {
  const icons = parseIconsFromServer(specification, { showThermostatTemperatureModifier: true });
  const { element } = draw(
    <div style={{ width: 180, fontSize: 19 }}>
      <IconGroupTileWrapper values={icons} unique={unique}>
        <IconGroup values={icons} unique={unique} style={{ fontSize: "2.5em" }} />
      </IconGroupTileWrapper>
    </div>,
  );
  const group = element.querySelector('[data-component-name="IconGroup"]');
  return [...(group?.children ?? [])] as HTMLElement[];
}

/** Counts the icons in each row. */
function countByRow(icons: HTMLElement[]) {
  const tops = icons.map((icon) => Math.round(icon.getBoundingClientRect().top));
  return [...new Set(tops)].map((top) => tops.filter((other) => other === top).length);
}

test.each<[string, ServerIcon, number[]]>([
  ["three plain icons", PLAIN.slice(0, 3), [3]],
  ["four plain icons", PLAIN.slice(0, 4), [2, 2]],
  ["five plain icons", PLAIN.slice(0, 5), [3, 2]],
  ["more than six plain icons", PLAIN, [3, 3]],
  ["two temperatures", [thermostat(68), thermostat(69)], [2]],
  ["four icons, some with temperatures,", [thermostat(68), thermostat(69), "sun", "moon"], [2, 2]],
])("%s are arranged in compact rows", (_, specification, rows) => {
  expect(countByRow(drawOnTile(specification))).toEqual(rows);
});

test.each([1, 4])("beside other icons (%i), the count on an icon doesn't cover its temperature", (others) => {
  const [icon] = drawOnTile([thermostat(68), thermostat(68), ...PLAIN.slice(0, others)]);
  const [glyph, count] = icon.children;
  expect(count.textContent).toBe("2");
  const temperature = glyph.lastElementChild as Element;
  expect(count.getBoundingClientRect().right).toBeLessThanOrEqual(temperature.getBoundingClientRect().left);
});

test("icons with the same name and state are shown as one with a count, unless `unique` is false", () => {
  const locked = { name: "lock_locked", modifiers: ["alert"] };
  const icons = drawOnTile([locked, "lock_locked", ...PLAIN, locked, locked]);
  expect(icons.map((icon) => icon.textContent)).toEqual(["3", "", "", "", "", ""]);
  expect(drawOnTile([locked, locked], false).map((icon) => icon.textContent)).toEqual(["", ""]);
});
