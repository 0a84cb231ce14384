import { Device } from "orvela_mobile/models/device";
import { Thermostat as ThermostatFeature } from "orvela_mobile/models/mixins/device_features";
import { draw } from "ov-components/testing/draw";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { ThermostatDetailControls } from "./ThermostatDetailControls";

test("if the server sends no other values, setpoints change by 1° and stay 3° apart", async () => {
  const silent = { setpoint_increment: null, setpoint_delta: null };
  const record = { name: "thermostat", setpoint_heat: 70, setpoint_cool: 73, ...silent };
  const model = new Device({ type: "thermostat", features: [record] }, { parse: true });
  if (!model.hasFeature(ThermostatFeature)) throw new Error("no thermostat");
  const { element } = draw(
    <ThermostatDetailControls isDetailed model={model} showSpinner={() => {}} hideSpinner={() => {}} />,
  );
  await page.getByRole("button", { name: "up" }).last().click();
  await expect.element(element).toHaveTextContent("Heat To: 71. Cool To: 74°");
  expect(element.querySelectorAll('[role="slider"]')).toHaveLength(2);
});
