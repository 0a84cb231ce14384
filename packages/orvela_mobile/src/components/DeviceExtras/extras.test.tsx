import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { expectText, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { BackButtonListener } from "ov-components/BackButtonResponder";
import { find } from "ov-components/testing/find";
import { centerOf, finger, pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { beforeEach, expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();
beforeEach(() => {
  server.work.duration = 0;
});

const choose = (text: string) => tap(page.getByText(text, { exact: true }));
const sheet = () => find('[data-component-section="BottomSheet"]');
const sent = () =>
  server.requests
    .filter(({ method, path }) => method !== "GET" && path.startsWith("/mobile/devices"))
    .map(({ path, body }) => [path.replace(/.*devices\/\d+\//, ""), body]);

test("when choosing a zone to water, Back leads to the previous step, and a failure can be retried", async () => {
  await open("Garden Sprinkler");
  await press("Water Zones...");
  await choose("Front Lawn");
  await choose("Back");
  await choose("Flower Beds");
  await expectText("Minutes");
  await pressKey("Escape");
  await choose("Flower Beds");

  const refusal = { success: true, result: { serverErrors: { minutes: "Too long for these flowers" } } };
  server.misbehave(/POST .*zones/, { body: JSON.stringify(refusal) }, 1);
  await press("Finish");
  await expectText("Too long for these flowers");

  const failure = { status: "error", options: { message: "There is no water." } };
  server.misbehave("GET /mobile/backstage", { body: JSON.stringify(failure) }, 1);
  await press("Finish");
  await expectText("There is no water.");
  // Waits until the toast has disappeared, since it covers the buttons.
  await expect.element(page.getByText("There is no water.")).not.toBeInTheDocument();
  await press("Finish");
  await expectText("Watering Flower Beds");
  await expect.poll(sheet).toBeUndefined();
  await press("Stop Watering");
  await expectText("Idle");
});

test.each([
  ["doesn't open after the app lock", () => Dispatch("APP_REAUTHORIZE_FROM_RESUME"), "Sales Floor"],
  [
    "doesn't open after Back",
    () => BackButtonListener.getSingleton()?.processBackButtonPress(),
    "Stop Watering",
  ],
])("a wizard whose first step loads slowly %s", async (_, leave, shown) => {
  await open("Garden Sprinkler");
  const answer = server.misbehave("/sprinkler/water_zones", "held");
  await press("Water Zones...");
  await expect.poll(() => server.requests.at(-1)?.path).toMatch("water_zones");
  leave();
  // Ends before the request has timed out, which would hide the spinner too.
  const getSpinner = () => find('[data-component-name="SpinnerOverlay"]');
  await expect.poll(getSpinner, { timeout: 10_000 }).toBeUndefined();
  answer();
  await new Promise((resolve) => setTimeout(resolve, 300));
  await expectText(shown);
  expect(sheet()).toBeUndefined();
});

test("closing a wizard before its last step sends no change", async () => {
  await open("Wall Controller");
  await choose("OpenUp");
  await expectText("Assign an Action");
  await tap(() => document.elementFromPoint(20, 60) ?? undefined);
  await expect.poll(sheet).toBeUndefined();
  expect(sent()).toEqual([]);
});

test("the list shows the action that the user has assigned to a button", async () => {
  await open("Wall Controller");
  await choose("OpenUp");
  await press("Finish");
  await expectText("Action is required");
  await choose("Select A Value");
  await choose("Turn everything on");
  await press("Finish");
  await expect.poll(sheet).toBeUndefined();
  await expect
    .poll(() => find('[data-component-prop-id="controller-buttons"]')?.textContent)
    .toBe("OpenUpTurn everything on CloseTurn everything off ");
});

test.each([
  ["Garden Sprinkler", ["Water Zones...", "Front Lawn"]],
  ["Wall Controller", ["OpenUp", "Select A Value", "Turn everything on"]],
  ["Store Sign", ["Automate Me", "Select A Value", "At sunset"]],
])(
  "%s: the wizard closes after its last step, even if the device can't be fetched afterwards",
  async (device, steps) => {
    await open(device);
    for (const step of steps) await choose(step);
    await expectText("Finish");
    server.misbehave("GET /mobile/devices", { error: 503 });
    await press("Finish");
    await expect.poll(sheet).toBeUndefined();
  },
);

test.each([
  ["Lobby Speaker", "Quiet Evening", ["speaker/play_favorite", { title: "Quiet Evening" }], "Quiet Evening"],
  ["Garden Sprinkler", "Device Standby Mode", ["sprinkler/standby_mode", { value: true }], "standby mode"],
  ["Courtyard Camera", "Streaming Enabled", ["streamable/set_value", { value: true }], "Enabling streaming"],
])("%s: a tap on %s sends one request", async (device, label, request, text) => {
  await open(device);
  const goOn = server.misbehave("POST /mobile/devices", "held");
  await choose(label);
  await expectText(text);
  goOn();
  await expect.poll(sent).toEqual([request]);
});

test("the switch for streaming moves back if the server refuses the change", async () => {
  await open("Courtyard Camera");
  await expectText("Streaming Enabled");
  const toggle = page.getByRole("checkbox", { name: "Streaming Enabled" });
  const start = centerOf(toggle.element());
  server.misbehave("POST /mobile/devices", { error: 422, message: "The camera is busy." });
  await finger.down(start);
  for (const right of [20, 60]) await finger.move({ x: start.x + right, y: start.y });
  await finger.up();
  await expectText("The camera is busy.");
  await expect.poll(() => centerOf(toggle.element())).toEqual(start);
});

test("a temporary code is only removed after a confirmation", async () => {
  const [, , codes] = server.findDevice(31).features;
  codes.fields.has_temporary = true;
  await open("Front Door", "Temporary Code");
  await press("Cancel");
  await expectText("****");
  await choose("Temporary Code");
  await press("OK");
  await expect.poll(() => codes.fields.has_temporary).toBe(false);
  await expect.element(page.getByText("****")).not.toBeInTheDocument();
});

test("a room sensor can be linked after the first request has failed", async () => {
  await open("Meeting Room");
  server.misbehave("/senvaro/form", { error: 500 }, 1);
  await press("SENVARO™");
  await expect.poll(() => find('[data-component-name="SpinnerOverlay"]')).toBeUndefined();
  await press("SENVARO™");
  await expectText("The sensor is ready to be linked to this device.");
  await press("Finish");
  await expectText("Meeting Room is now using SENVARO™!");
});

const readColor = () =>
  [...document.querySelectorAll('[data-component-name="ColorPicker"] [role="slider"]')].map(
    ({ ariaValueNow }) => Number(ariaValueNow),
  );

async function setToEnd(channel: string) {
  const row = `[data-component-name="ColorPicker"] [data-component-prop-id="${channel}"]`;
  const bar = document.querySelector(`${row} [data-component-name="Slider"]`) as HTMLElement;
  bar.scrollIntoView({ block: "center" });
  await finger.tap({ x: bar.getBoundingClientRect().right - 11, y: centerOf(bar).y });
}

test.each([
  ["stays", undefined, [0, 0, 255, 0, 255]],
  ["is reset if the server refuses it", { error: 422, message: "The bulb is too hot." }, [120, 40, 0, 0, 0]],
])("a new colour is sent once after several changes, and %s", async (_, misbehaviour, finalColor) => {
  await open("Lobby Lights");
  if (misbehaviour) server.misbehave("/set_color", misbehaviour);
  const holds = Store.locationPolling.disableStack;
  await setToEnd("red");
  await setToEnd("blue");
  expect(sent()).toEqual([]);
  expect(Store.locationPolling.disableStack).toBe(holds + 1);
  const color = { warm: 0, cool: 0, red: 255, green: 0, blue: 255 };
  await expect.poll(sent).toEqual([["colored/set_color", color]]);
  await expect.poll(readColor).toEqual(finalColor);
  await expect.poll(() => Store.locationPolling.disableStack).toBe(holds);
});
