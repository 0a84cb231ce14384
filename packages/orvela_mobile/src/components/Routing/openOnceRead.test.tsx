import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { press, route } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { BackButtonListener } from "ov-components/BackButtonResponder";
import { sleep } from "ov-components/utils/sleep";
import { expect, test } from "vitest";

const { server, open } = startSignedInApp();

const pressBack = () => BackButtonListener.getSingleton()?.processBackButtonPress();

async function openAlerts() {
  await open();
  clearHistoryAndPush("/app/alerts");
  await expect.poll(() => Store.spinnerShown).toBe(false);
}

test.each([
  { what: "the form of a group", arrive: () => open("Offices"), name: "Edit", reads: "/edit" },
  { what: "setpoints", arrive: () => open("Sales Floor"), name: "Setpoints", reads: "GET /mobile/devices" },
  { what: "the schedule", arrive: () => open("Sales Floor"), name: "Schedules", reads: /schedule/ },
  { what: "the users of the alerts", arrive: openAlerts, name: "Users", reads: "GET /mobile/contacts" },
])("$what: Back cancels the loading, and a second press leaves the page", async (each) => {
  await each.arrive();
  const start = route();
  async function cancel() {
    const answer = server.misbehave(each.reads, "held");
    await press(each.name);
    await expect.poll(() => Store.spinnerShown).toBe(true);
    pressBack();
    // Ends before the request has timed out, which would hide the spinner too.
    await expect.poll(() => Store.spinnerShown, { timeout: 10_000 }).toBe(false);
    expect(route()).toBe(start);
    return answer;
  }
  const answer = await cancel();
  answer();
  // Gives the page that was cancelled time to open.
  await sleep(300);
  expect(route()).toBe(start);

  await cancel();
  pressBack();
  await expect.poll(route).toBe("/app/home");
});
