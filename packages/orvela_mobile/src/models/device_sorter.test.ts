import { afterEach, expect, test } from "vitest";
import { Automation } from "./automation";
import type { BaseModel } from "./base_model";
import { Device } from "./device";
import { DeviceSorter } from "./device_sorter";
import { LocalSettings } from "./local_settings";

const make = (type: string, name: string) => new Device({ type, name }, { parse: true });
const models: BaseModel<{ name?: string }>[] = [
  make("group", "attic"),
  make("switch", "Zone"),
  new Automation({ name: "Movie" }),
  make("switch", "Bath"),
  make("group", "Cellar"),
];

afterEach(() => LocalSettings.clear());

test.each([
  ["", "Zone Bath attic Movie Cellar"],
  ["name", "attic Bath Cellar Movie Zone"],
  ["groups-first", "attic Cellar Zone Movie Bath"],
  ["from a later version", "Movie attic Zone Bath Cellar"],
])("order %j", (order, expected) => {
  LocalSettings.setValue("device_sort_order", order);
  expect(
    DeviceSorter.sort(models)
      .map((model) => model.get("name"))
      .join(" "),
  ).toBe(expected);
});
