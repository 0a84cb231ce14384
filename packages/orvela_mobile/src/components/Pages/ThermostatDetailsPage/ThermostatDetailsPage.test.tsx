import { createHome } from "local_server/areas/buildings";
import { buildSettings } from "orvela_mobile/build_settings";
import { Store } from "orvela_mobile/flux_like/store";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { controlTimers } from "ov-components/testing/controlTimers";
import { find } from "ov-components/testing/find";
import { afterEach, beforeEach, expect, onTestFinished, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();
const advance = controlTimers();
beforeEach(() => {
  buildSettings.edition = "residential";
  server.work.duration = 0;
});
afterEach(async () => {
  buildSettings.edition = "commercial";
  await page.viewport(390, 844);
});

const gauge = (kind: "heat" | "cool") => find(`[data-label="${kind}-setpoint"]`);
const announcement = () => find("#ov-components_Thermostat_ArrowControls_values")?.textContent;
const sentChanges = () =>
  server.requests.filter(({ path }) => path.endsWith("/set_setpoints")).map(({ body }) => body);

async function expectToast(text: string) {
  const look = () => {
    advance(1000);
    return page.getByText(text, { exact: true }).elements().length;
  };
  await expect.poll(look).toBeGreaterThan(0);
}

test("several taps on the arrows send one change, and the setpoints keep their minimum distance", async () => {
  await open("Sales Floor");
  await expect.poll(announcement).toBe("Heat setpoint: 70°. Cool setpoint: 75°.");
  for (let taps = 0; taps < 4; taps += 1) await press("Increase Heat Setpoint");
  expect(announcement()).toBe("74°");
  expect([gauge("cool")?.textContent, gauge("heat")?.textContent]).toEqual(["77°", "74°"]);
  advance(1300);
  expect(sentChanges()).toEqual([]);
  advance(200);
  await expect.poll(sentChanges).toEqual([{ heat: 74, cool: 77 }]);
  await expectToast("Changes saved successfully.");
  expect(announcement()).toBe("Heat setpoint: 74°. Cool setpoint: 77°.");
  expect(Store.locationPolling.disableStack).toBe(0);
});

test("a refused change shows a message and is reset", async () => {
  server.misbehave("set_setpoints", { error: 422, message: "The thermostat is locked." });
  await open("Sales Floor");
  await press("Decrease Cool Setpoint");
  expect(gauge("cool")?.textContent).toBe("74°");
  advance(1500);
  await expectToast("Unable to save changes.");
  await expect.poll(() => gauge("cool")?.textContent).toBe("75°");
  expect(Store.locationPolling.disableStack).toBe(0);
});

test("a change made just before leaving the page is sent", async () => {
  await open("Sales Floor");
  await press("Increase Heat Setpoint");
  await press("Back");
  await expect.poll(sentChanges).toEqual([{ heat: 71, cool: 75 }]);
});

test("a residential thermostat changes its mode without the question about other thermostats", async () => {
  server.account.buildings = [createHome()];
  await open("Hallway");
  await press("System Mode: Auto");
  await press("Heating");
  await expect.element(page.getByRole("button", { name: "System Mode: Heating" })).toBeVisible();
  const sent = server.requests.filter(({ path }) => path.endsWith("/update_thermostat_mode"));
  expect(sent.map(({ body }) => body)).toEqual([{ value: "HEAT", ids: null }]);
});

test("the page of a disconnected thermostat shows a message instead of the arrows", async () => {
  await open("Offices", "Back Office");
  await expect.element(page.getByText("The thermostat is not currently connected.")).toBeVisible();
  expect(gauge("heat")).toBeUndefined();
});

test.each([
  ["on the right on a phone", 390, "right", ["pane", "modes", "arrows"]],
  ["on the left on a phone that is set to the left hand", 390, "left", ["arrows", "pane", "modes"]],
  ["in the middle on a tablet, even if it is set to the left hand", 700, "left", ["pane", "arrows", "modes"]],
])("the arrows are %s", async (_, width, hand, expected) => {
  await page.viewport(width, 844);
  LocalSettings.setHandedness(hand);
  await open("Sales Floor");
  const parts = {
    pane: "ThermostatStatusPane",
    arrows: "ThermostatArrowControls",
    modes: "ThermostatModesControl",
  };
  const getOrder = () =>
    Object.entries(parts)
      .map(([part, name]) => ({
        part,
        box: find(`[data-component-name="${name}"]`)?.getBoundingClientRect(),
      }))
      .sort(
        (one, other) =>
          Number(one.box?.left) - Number(other.box?.left) || Number(one.box?.top) - Number(other.box?.top),
      )
      .map(({ part }) => part);
  await expect.poll(getOrder).toEqual(expected);
});

test("on small phones, the decimals of the temperature don't overlap the arrows", async () => {
  await page.viewport(320, 568);
  server.setTemperature(11, 101.5);
  await open("Sales Floor");
  await expect.poll(() => find("[data-component-name=Temperature]")?.textContent).toBe("101°.5");
  const [degree, decimals] = find("[data-component-name=Temperature]")?.children ?? [];
  const { left, right } = decimals.getBoundingClientRect();
  expect(left).toBeGreaterThanOrEqual(degree.getBoundingClientRect().left);
  expect(right).toBeLessThanOrEqual(Number(gauge("cool")?.getBoundingClientRect().left));
});

test("with large letters, the temperature and the modes don't overlap the arrows", async () => {
  document.body.style.fontSize = "28.5px";
  onTestFinished(() => void document.body.style.removeProperty("font-size"));
  await open("Sales Floor");
  await expect.poll(() => gauge("cool")).toBeDefined();
  const temperature = document.createRange();
  temperature.selectNodeContents(find("[data-component-name=ThermostatStatusPane]") as Node);
  const mode = find("[data-component-name=ThermostatModesControl] button");
  const edges = [temperature, mode].map((each) => each?.getBoundingClientRect().right);
  expect(Math.max(...edges.map(Number))).toBeLessThan(Number(gauge("cool")?.getBoundingClientRect().left));
});
