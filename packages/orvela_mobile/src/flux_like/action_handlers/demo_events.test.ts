import "orvela_mobile/flux_like/action_handlers/demo_events";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { AppState } from "orvela_mobile/models/app_state";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { expect, test } from "vitest";

const run = prepareSignedInRun();

test("the demo lists the events of the building and of each device, newest first", () => {
  const [first, second] = run.getLocation().get("devices");
  Dispatch("DEMO_MODE_EVENT", first, "Not in demo mode");
  setValueAtPath("appState", new AppState({ inDemoMode: true, isFirstVisit: true }));
  Dispatch("DEMO_MODE_EVENT", first, "Turned on");
  Dispatch("DEMO_MODE_EVENT", second, "Locked", "Ann");
  Dispatch("DEMO_MODE_EVENT", first, "Turned off");

  const number = first.get("id")?.match(/\d+$/)?.[0];
  const descriptions = (filter: string) => Store.demoModeEvents[filter].map(({ description }) => description);
  expect(descriptions("_NO_FILTER_")).toEqual(["Turned off", "Locked", "Turned on"]);
  expect(descriptions(`device_id=${number}`)).toEqual(["Turned off", "Turned on"]);
  expect(Store.demoModeEvents._NO_FILTER_[1]).toMatchObject({
    device_name: second.get("name"),
    user_name: "Ann",
  });
});
