/** Changing a setpoint: which requests are sent when, and what the screen shows meanwhile. */
import { findFeature } from "local_server/devices/device";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { controlTimers } from "ov-components/testing/controlTimers";
import { find } from "ov-components/testing/find";
import { centerOf, finger, painted } from "ov-components/testing/realInput";
import { afterTap, tap } from "ov-components/testing/tap";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();
const advance = controlTimers();
beforeEach(() => {
  server.work.duration = 0;
});

const sentChanges = () =>
  server.requests.filter(({ path }) => path.endsWith("/set_setpoints")).map(({ body }) => body);
const getPageName = () => find("main")?.dataset.componentPropName;
const tile = () => find('[data-component-name="DeviceTile"]', "Sales Floor");
const slider = (name: string) => find('[data-component-name="PrecisionSlider"]', name);
const upOf = (control?: HTMLElement) => control?.querySelector('[aria-label="up"]') ?? undefined;

/** Advances the time second by second, until the app has stopped polling the progress of the change. */
async function expectRest() {
  const countHolds = () => {
    advance(1000);
    return Store.locationPolling.disableStack;
  };
  await expect.poll(countHolds).toBe(0);
}

/** Raises the heat setpoint by one degree on the tile. */
async function beginEdit() {
  await open();
  await tap(page.getByText("HEAT", { exact: true }).first());
  await tap(() => upOf(tile()));
}

test("twenty quick taps on a tile send one request, two seconds after the last tap", async () => {
  await beginEdit();
  const place = centerOf(upOf(tile()) as Element);
  for (let shown = 72; shown <= 90; shown += 1) {
    await finger.tap(place);
    await afterTap();
    expect(tile()?.textContent).toContain(`${shown}°`);
  }
  advance(1800);
  expect(sentChanges()).toEqual([]);
  advance(200);
  await expect.poll(sentChanges).toEqual([{ heat: 90, cool: 93 }]);

  await expectRest();
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => tile()?.textContent).toContain("90°HEAT93°COOL");
  expect(sentChanges()).toHaveLength(1);
});

test("changing one setpoint doesn't undo a recent change of the other", async () => {
  const { fields = {} } = findFeature(server.findDevice(11), "thermostat") ?? {};
  await open();
  fields.setpoint_cool = 80;
  await beginEdit();
  await expect.poll(() => server.requests.at(-1)?.path).toBe("/mobile/devices/11");
  await painted();
  advance(2000);
  await expect.poll(sentChanges).toEqual([{ heat: 71, cool: 80 }]);
  await expectRest();

  // Lets the simulated server return the old setpoint again, as some servers do for a while after a change.
  fields.setpoint_heat = 70;
  await tap(page.getByText("COOL", { exact: true }).first());
  await tap(() => upOf(tile()));
  await painted();
  advance(2000);
  await expect.poll(() => sentChanges().at(-1)).toEqual({ heat: 71, cool: 81 });
});

test("a change made just before leaving the dashboard is sent", async () => {
  await beginEdit();
  await open("Stock Room");
  await expect.poll(getPageName).toBe("VantorDeviceDetailsPage");
  advance(2000);
  await expect.poll(sentChanges).toEqual([{ heat: 71, cool: 75 }]);
});

test("a thermostat's page includes a change that was just made on its tile", async () => {
  await beginEdit();
  await open("Sales Floor");
  await expect.poll(() => slider("Heat To")?.textContent).toContain("71°");
  await tap(() => upOf(slider("Cool To")));
  advance(2000);
  await expect.poll(() => sentChanges().at(-1)).toEqual({ heat: 71, cool: 76 });
  await expectRest();
  expect(sentChanges()).toHaveLength(2);
});

test("a change made just before leaving the thermostat's page is sent", async () => {
  await open("Sales Floor");
  await tap(() => upOf(slider("Heat To")));
  expect(slider("Heat To")?.textContent).toContain("71°");
  await tap("[aria-label=Back]");
  await expect.poll(sentChanges).toEqual([{ heat: 71, cool: 75 }]);
  await expect.poll(() => tile()?.textContent).toContain("71°");
  await expectRest();
});

test.each([
  ["a tile", async () => beginEdit()],
  [
    "the thermostat's page",
    async () => {
      await open("Sales Floor");
      await tap(() => upOf(slider("Heat To")));
    },
  ],
])("a change on %s is sent at once when the app is paused", async (_, changeTo71) => {
  await changeTo71();
  expect(sentChanges()).toEqual([]);
  Dispatch("APP_PAUSE");
  expect(sentChanges()).toEqual([{ heat: 71, cool: 75 }]);
  Dispatch("APP_RESUME");
  await expectRest();
  expect(sentChanges()).toHaveLength(1);
});

test("a change that wasn't sent before the log-out is dropped", async () => {
  await beginEdit();
  Dispatch("APP_LOG_OUT");
  advance(3000);
  await expect.poll(getPageName).toBe("WelcomePage");
  expect(sentChanges()).toEqual([]);
});

test.each([
  ["is refused", { error: 422, message: "The thermostat is locked." }, "The thermostat is locked."],
  ["gets no answer", "never", "No answer: it isn't known whether your change got through."],
  ["is lost", "drop", "No answer: it isn't known whether your change got through."],
] as const)(
  "after a change that %s, the page shows a message and the old setpoints, and accepts new changes",
  async (_, misbehaviour, message) => {
    await open("Sales Floor");
    const changeTo71 = async () => {
      await tap(() => upOf(slider("Heat To")));
      expect(slider("Heat To")?.textContent).toContain("71°");
      advance(2000);
      await expect.poll(sentChanges).toHaveLength(1);
    };

    const recover = server.misbehave("set_setpoints", misbehaviour);
    await changeTo71();
    if (misbehaviour === "never") advance(30_000);
    await expect.element(page.getByText(message).first()).toBeInTheDocument();
    await expect.poll(() => slider("Heat To")?.textContent).toContain("70°");
    await expectRest();

    recover();
    server.requests.length = 0;
    await changeTo71();
    await expectRest();
    expect(slider("Heat To")?.textContent).toContain("71°");
    await tap("[aria-label=Back]");
    await expect.poll(() => tile()?.textContent).toContain("71°");
  },
);

test("a late reply to a request from before the change doesn't restore the old setpoint", async () => {
  server.findDevice(11).details = {};
  let sendOldReply = () => {};
  const isChanged = new Promise<void>((resolve) => {
    sendOldReply = resolve;
  });
  const receive = server.receive.bind(server);
  const reading = vi.spyOn(server, "receive").mockImplementation(async (request) => {
    const reply = await receive(request);
    if (request.url.endsWith("/devices/11")) await isChanged;
    return reply;
  });
  await open("Sales Floor");
  await expect.poll(() => slider("Heat To")).toBeDefined();
  Dispatch("LOCATION_POLL_TIMER");
  await tap(() => upOf(slider("Heat To")));
  advance(2000);
  await expect.poll(sentChanges).toHaveLength(1);
  await expect
    .poll(() => {
      advance(1000);
      return page.getByText("Setting heat to 71").query();
    })
    .toBeNull();
  sendOldReply();
  await Promise.all(reading.mock.results.map(({ value }) => value));
  await painted();
  expect(slider("Heat To")?.textContent).toContain("71°");
});
