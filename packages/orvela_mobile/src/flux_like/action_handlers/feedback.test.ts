import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { listenToPath, Store, stopListeningToPath } from "orvela_mobile/flux_like/store";
import { Barrier } from "orvela_mobile/models/mixins/device_features";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { expect, test } from "vitest";

const run = prepareSignedInRun();

test.each<[string, () => Promise<unknown>]>([
  ["succeeds", () => Promise.resolve()],
  ["fails", () => Promise.reject(new Error("refused"))],
  [
    "breaks before it begins",
    () => {
      throw new Error("broken");
    },
  ],
])("the spinner goes when the operation %s", async (_outcome, operation) => {
  const changes: boolean[] = [];
  const record = (isShown: boolean) => changes.push(isShown);
  listenToPath("spinnerShown", record);
  Dispatch("RUN_PROMISE_WITH_SPINNER", operation, "Saving");
  await expect.poll(() => changes).toEqual([true, false]);
  stopListeningToPath("spinnerShown", record);
});

test("a new name shows at once, and the old one comes back when the server refuses it", async () => {
  const location = run.getLocation();
  const oldName = location.get("name");
  const rename = async (name: string) => {
    Dispatch("RESOURCE_CHANGE_NAME_REQUEST", location.url() ?? "", name);
    expect([location.get("name"), Store.spinnerShown]).toEqual([name, true]);
    await expect.poll(() => Store.spinnerShown).toBe(false);
    return location.get("name");
  };
  run.server.misbehave("PUT /mobile/houses/1", { error: 422, message: "Taken." }, 1);
  expect(await rename("Refused")).toBe(oldName);
  expect(run.toasts).toEqual(["Taken."]);
  expect(await rename("Accepted")).toBe("Accepted");
});

test("what fails when a device is read again after an action is told once", async () => {
  const gate = run.getLocation().get("devices").findWhere({ type: "barrier" });
  if (!gate?.hasFeature(Barrier)) throw new Error("The building lacks a gate");
  run.server.misbehave(/GET .*devices/, { error: 503, message: "Try again later." });
  await expect(gate.operateBarrier()).rejects.toBeUndefined();
  expect(run.toasts).toEqual(["Try again later."]);
});

test("with several cameras on the screen the last one to go ends the quiet", () => {
  Dispatch("VIDEO_PLAYER_NOT_VISIBLE");
  Dispatch("VIDEO_PLAYER_VISIBLE");
  Dispatch("VIDEO_PLAYER_VISIBLE");
  Dispatch("VIDEO_PLAYER_NOT_VISIBLE");
  expect(Store.isPlayingVideo).toBe(true);
  Dispatch("VIDEO_PLAYER_NOT_VISIBLE");
  expect(Store.isPlayingVideo).toBe(false);
});
