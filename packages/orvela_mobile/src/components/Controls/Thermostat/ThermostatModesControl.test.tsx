import "orvela_mobile/flux_like/action_handlers/polling";
import { closeAllDestroyableDialogs } from "orvela_mobile/components/Dialogs/renderInDestroyableRoot";
import { Store } from "orvela_mobile/flux_like/store";
import { http } from "orvela_mobile/http/client";
import { Device } from "orvela_mobile/models/device";
import { draw } from "ov-components/testing/draw";
import { afterEach, beforeEach, expect, test } from "vitest";
import { page } from "vitest/browser";
import { ThermostatModesControl } from "./ThermostatModesControl";

const record = {
  id: "11",
  type: "vvk_thermostat",
  features: [
    { name: "vantor", device_identifier: "room-11" },
    {
      name: "thermostat_mode",
      label: "System Mode",
      value: "AUTO",
      display_value: "Auto",
      options: [
        { value: "AUTO", label: "Auto" },
        { value: "HEAT", label: "Heating" },
      ],
      actions: { update_thermostat_mode: { href: "mode", method: "POST" } },
    },
  ],
  _links: { self: { href: "devices/11" } },
};

const tap = (text: string) => page.getByText(text, { exact: true }).click();
const countHolds = () => Store.locationPolling.disableStack;

let answer: number;
const busyTexts: (string | undefined)[] = [];
beforeEach(() => {
  http.answerDelay = 0;
  answer = http.intercept({ url: /^/, reply: JSON.stringify({ success: true, result: record }) });
  busyTexts.length = 0;
});
afterEach(() => {
  http.clearIntercept(answer);
  closeAllDestroyableDialogs();
});

test.each([
  ["the user answers the question", () => tap("No"), ["Changing System Mode to Heating", "done"]],
  [
    "the user cancels the choice of thermostats",
    async () => {
      await tap("Yes");
      await tap("Cancel");
    },
    [],
  ],
  [
    "the app lock closes the question and the page",
    (leavePage: () => void) => {
      closeAllDestroyableDialogs();
      leavePage();
    },
    [],
  ],
])("location polling continues when %s", async (_, end, expectedBusyTexts) => {
  const model = new Device(record, { parse: true });
  const { redraw } = draw(
    <ThermostatModesControl
      model={model}
      showSpinner={(text) => busyTexts.push(text)}
      hideSpinner={() => busyTexts.push("done")}
    />,
  );
  const button = page.getByRole("button", { name: "System Mode" });
  await button.click();
  await tap("Heating");
  await expect.element(button).toHaveTextContent("Heating");
  expect(countHolds()).toBe(1);

  await end(() => redraw(null));
  await expect.poll(countHolds).toBe(0);
  expect(busyTexts).toEqual(expectedBusyTexts);
});
