import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { sleep } from "ov-components/utils/sleep";
import { expect, test } from "vitest";
import { prepareSignedInRun } from "./signedInRun";

const run = prepareSignedInRun();

test("a poll brings in what has changed on the server", async () => {
  run.server.account.buildings[0].name = "Renamed elsewhere";
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => run.getLocation().get("name")).toBe("Renamed elsewhere");
});

test("a reply that was asked for before an edit never lands after it", async () => {
  const name = run.getLocation().get("name");
  run.server.misbehave("GET /mobile/houses/1", { late: 150 }, 2);
  Dispatch("LOCATION_POLL_TIMER");
  Dispatch("LOCATION_POLL_TIMER");
  run.server.account.buildings[0].name = "From the server";
  Dispatch("DISABLE_LOCATION_POLLING");
  Dispatch("ENABLE_LOCATION_POLLING");
  await sleep(300);
  expect(run.getLocation().get("name")).toBe(name);
});

test("polling rests until every hold is released, and no release is saved up", async () => {
  const isPolling = () => {
    Dispatch("LOCATION_POLL_TIMER");
    return sleep(50).then(() => run.takeRequests().length > 0);
  };
  Dispatch("ENABLE_LOCATION_POLLING");
  Dispatch("DISABLE_LOCATION_POLLING");
  Dispatch("DISABLE_LOCATION_POLLING");
  Dispatch("ENABLE_LOCATION_POLLING");
  expect(await isPolling()).toBe(false);
  Dispatch("ENABLE_LOCATION_POLLING");
  expect(await isPolling()).toBe(true);
  expect(Store.locationPolling.disableStack).toBe(0);
});
