import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush } from "orvela_mobile/history";
import type { Device } from "orvela_mobile/models/device";
import type { Mode } from "orvela_mobile/models/mode";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { sleep } from "ov-components/utils/sleep";
import { afterEach, expect, test, vi } from "vitest";

const run = prepareSignedInRun();
afterEach(() => {
  vi.unstubAllGlobals();
});

const BUILDING = "/mobile/houses/1";
const reload = () => Store.session?.populate();
const getDevice = () => run.getLocation().get("devices").first() as Device;
const getAutomation = () => run.getLocation().get("automations").first();
const getModes = () => run.getLocation().get("modes");
const getPhones = () => Store.session?.get("phones");

/** The server's answer to the next GET of `path` is ready before `change`, but comes after it. */
async function readDuring(path: string, read: () => unknown, change: () => unknown) {
  const { fetch } = globalThis;
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const answered = new Promise<void>((resolve) => {
    vi.stubGlobal("fetch", async (url: string, init: RequestInit) => {
      const response = await fetch(url, init);
      if (init.method === "GET" && url.endsWith(path)) {
        vi.stubGlobal("fetch", fetch);
        resolve();
        await arrival;
      }
      return response;
    });
  });
  const reading = read();
  await answered;
  await change();
  arrive();
  await reading;
  await sleep(50);
  await run.getLocation().whenListsApplied();
}

test.each<[string, string, () => unknown, () => unknown, () => unknown, unknown]>([
  [
    "the name of a building",
    BUILDING,
    reload,
    () => run.getLocation().save({ name: "New" }),
    () => run.getLocation().get("name"),
    "New",
  ],
  [
    "the name of a device",
    "/mobile/devices/11",
    () => getDevice().fetchWithDetails(),
    () => getDevice().save({ name: "New" }),
    () => getDevice().get("name"),
    "New",
  ],
  [
    "an automation that is switched off",
    BUILDING,
    reload,
    () => getAutomation()?.setEnabled(false),
    () => getAutomation()?.get("enabled"),
    false,
  ],
  [
    "the mode of a building",
    BUILDING,
    reload,
    () => getModes().setActiveMode(getModes().at(1) as Mode),
    () => getModes().getActiveMode() === getModes().at(1),
    true,
  ],
  [
    "the phones without one that is deleted",
    "/mobile/phones",
    () => {
      clearHistoryAndPush("/app/phones");
      Dispatch("LOCATION_POLL_TIMER");
    },
    () => getPhones()?.at(-1)?.destroy({ wait: true }),
    () => getPhones()?.length === run.server.account.phones.length,
    true,
  ],
])("%s outlast a reply that was asked for before", async (_, path, read, change, get, expected) => {
  await readDuring(path, read, change);
  expect(get()).toEqual(expected);
});
