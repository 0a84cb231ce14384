import type { ServerIcon } from "orvela_mobile/models/device";
import { parseIconsFromServer } from "orvela_mobile/parseIconsFromServer";
import { IconLocked } from "ov-components/Icons";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { expect, test } from "vitest";

test.each<[string, unknown, string[]]>([
  ["a name", "lock_locked", ["lock_locked"]],
  ["a record", { name: "lock_locked", modifiers: ["alert", "on"] }, ["lock_locked alert on"]],
  ["a record without modifiers", { name: "lock_locked", modifiers: null }, ["lock_locked "]],
  [
    "nested lists",
    [["sensor_door_idle", ["caution"]], { name: "unheard_of" }],
    ["sensor_door_idle", "caution"],
  ],
  ["values without an icon", [null, undefined, 7, {}, "constructor"], []],
  ["a missing value", undefined, []],
])("parses %s", (_form, icons, keys) => {
  expect(parseIconsFromServer(icons as ServerIcon).map(({ key }) => key)).toEqual(keys);
});

test("with `ignoreModifiers`, only the record has the modifiers, not the icon", () => {
  const lock = { name: "lock_locked", modifiers: ["alert"] };
  const [stated] = parseIconsFromServer(lock);
  const [plain] = parseIconsFromServer(lock, { ignoreModifiers: true });
  expect(stated).toMatchObject({ class: IconLocked, element: { props: { modifiers: ["alert"] } } });
  expect(plain).toMatchObject({ modifiers: ["alert"], element: { props: { modifiers: undefined } } });
});

test.each([
  ["thermostat", ["alert", "temperature-72"], "72°", "0.65em"],
  ["thermostat", ["temperature--4"], "-4°", "0.65em"],
  ["thermostat", ["temperature-21.5"], "21.5°", "0.35em"],
  ["thermostat", ["temperature-70", "temperature-"], "70°", "0.65em"],
  ["thermostat", [], "--°", "0.65em"],
  ["temperature", ["temperature-72"], "", undefined],
])("the icon %s with the modifiers %j shows the text %j", (name, modifiers, text, fontSize) => {
  const [{ element }] = parseIconsFromServer(
    { name, modifiers },
    { showThermostatTemperatureModifier: true },
  );
  const container = document.createElement("div");
  flushSync(() => createRoot(container).render(element));
  expect(container.textContent).toBe(text);
  expect(container.querySelector<HTMLElement>("span > span")?.style.fontSize).toBe(fontSize);
  expect(container.querySelector("svg")?.style.color).toBe("");
});
