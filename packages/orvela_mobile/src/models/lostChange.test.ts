import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { createCarrier } from "orvela_mobile/models/base_model";
import { Thermostat } from "orvela_mobile/models/mixins/device_features";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";

const run = prepareSignedInRun();
const LOST = "No answer: it isn't known whether your change got through.";
const hide = vi.fn();

beforeEach(() => {
  hide.mockClear();
  Dispatch.on("HIDE_TOAST", hide);
  onTestFinished(() => void Dispatch.off("HIDE_TOAST", hide));
});

const change = (method: string, path: string, name = "") =>
  createCarrier(run.getLocation().url() + path).fetch({ method, data: { name }, isReading: false });

/** Makes a change that gets no answer. */
async function lose(sent: () => Promise<unknown>) {
  run.toasts.length = 0;
  run.server.misbehave(/^(PUT|POST)/, "drop", 1);
  await sent().catch(() => {});
  expect(run.toasts).toEqual([LOST]);
}

test("the message about changes without a reply stays until each of these changes has succeeded", async () => {
  await lose(() => change("PUT", "", "Shop"));
  await lose(() => change("POST", "/groups", "Anna"));
  await lose(() => change("POST", "/operate?from=open"));
  run.server.misbehave(/^(PUT|POST)/, { body: "{}" });
  await change("POST", "/groups", "Bea");
  await change("PUT", "", "Store");
  await change("POST", "/operate?from=closed");
  expect(hide).not.toHaveBeenCalled();
  await change("POST", "/groups", "Anna");
  expect(hide).toHaveBeenCalledExactlyOnceWith(LOST);
});

test("the message disappears after the next setpoint, and lost changes whose message the user has closed no longer count", async () => {
  await lose(() => change("POST", "/groups", "Anna"));
  Dispatch("HIDE_TOAST", LOST);
  hide.mockClear();

  const thermostat = [...run.getLocation().get("devices")].find((device) => device.hasFeature(Thermostat));
  if (!thermostat?.hasFeature(Thermostat)) throw new Error("The building has no thermostat");
  await lose(() => thermostat.setSetpoints({ heat: 66 }));
  await thermostat.setSetpoints({ heat: 67 });
  expect(hide).toHaveBeenCalledExactlyOnceWith(LOST);
});
