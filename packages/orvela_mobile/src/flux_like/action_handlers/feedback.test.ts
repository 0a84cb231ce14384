import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { listenToPath, Store, stopListeningToPath } from "orvela_mobile/flux_like/store";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { sleep } from "ov-components/utils/sleep";
import { expect, test } from "vitest";

const run = prepareSignedInRun();

test.each<[string, () => Promise<unknown>]>([
  ["succeeds", () => Promise.resolve()],
  ["fails", () => Promise.reject(new Error("refused"))],
  [
    "throws an error at once",
    () => {
      throw new Error("broken");
    },
  ],
])("the spinner disappears when the operation %s", async (_outcome, operation) => {
  const changes: boolean[] = [];
  const record = (isShown: boolean) => changes.push(isShown);
  listenToPath("spinnerShown", record);
  Dispatch("RUN_PROMISE_WITH_SPINNER", operation, "Saving");
  await expect.poll(() => changes).toEqual([true, false]);
  stopListeningToPath("spinnerShown", record);
});

const rename = (name: string) =>
  Dispatch("RESOURCE_CHANGE_NAME_REQUEST", run.getLocation().url() ?? "", name);

test("a new name is shown at once, and replaced by the old one if the server refuses it", async () => {
  const location = run.getLocation();
  const oldName = location.get("name");
  run.server.misbehave("PUT /mobile/houses/1", { error: 422, message: "Taken." }, 1);
  rename("Refused");
  expect(location.get("name")).toBe("Refused");
  await expect.poll(() => location.get("name")).toBe(oldName);
  expect(run.toasts).toEqual(["Taken."]);
});

test("renaming an unknown resource throws an error", () => {
  expect(() => Dispatch("RESOURCE_CHANGE_NAME_REQUEST", "/gone", "Name")).toThrow("couldn't find resource");
});

test("renaming shows the spinner only if it takes long, so that the click that has ended the edit isn't lost", async () => {
  const renameWithin = async (duration: number) => {
    const changes: boolean[] = [];
    const record = (isShown: boolean) => changes.push(isShown);
    run.server.misbehave("PUT /mobile/houses/1", { late: duration }, 1);
    listenToPath("spinnerShown", record);
    rename(`Saved in ${duration} ms`);
    await sleep(duration + 300);
    stopListeningToPath("spinnerShown", record);
    expect(run.getLocation().get("name")).toBe(`Saved in ${duration} ms`);
    return changes;
  };
  expect(await renameWithin(0)).toEqual([]);
  expect(await renameWithin(700)).toEqual([true, false]);
});

test("with several cameras on the screen, `isPlayingVideo` is true until the last one is closed", () => {
  Dispatch("VIDEO_PLAYER_NOT_VISIBLE");
  Dispatch("VIDEO_PLAYER_VISIBLE");
  Dispatch("VIDEO_PLAYER_VISIBLE");
  Dispatch("VIDEO_PLAYER_NOT_VISIBLE");
  expect(Store.isPlayingVideo).toBe(true);
  Dispatch("VIDEO_PLAYER_NOT_VISIBLE");
  expect(Store.isPlayingVideo).toBe(false);
});
