import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { button, expectText, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { find } from "ov-components/testing/find";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();

const removeDevice = () => {
  const [building] = server.account.buildings;
  building.devices = building.devices.filter(({ name }) => name !== "Sales Floor");
  Dispatch("LOCATION_POLL_TIMER");
};

async function openDeletedUser(goOn = async () => {}) {
  await open();
  // Stops polling, so that the page has to notice the deletion by itself.
  Dispatch("TEARDOWN_LOCATION_POLLING");
  clearHistoryAndPush("/app/phones");
  await press("Robin's Tablet");
  await goOn();
  server.account.phones = server.account.phones.filter(({ name }) => name !== "Robin's Tablet");
}

test.each([
  {
    what: "building",
    async visit() {
      await open();
      clearHistoryAndPush("/app/buildings");
      const readBuilding = server.misbehave("GET /mobile/houses/2", "held");
      await press("Harbor Warehouse");
      // Waits until the session was loaded, so that the list of buildings still contains the building that is then
      // deleted.
      await expect.poll(() => Store.session?.isPopulating()).toBe(false);
      server.account.buildings.pop();
      readBuilding();
    },
    message: "This building has been deleted.",
    name: "Harbor Warehouse",
  },
  {
    what: "user whose form is requested",
    async visit() {
      await openDeletedUser();
      await press("Edit");
    },
    message: "This user has been deleted.",
    name: "Robin's Tablet",
  },
  {
    what: "user whose form is open",
    async visit() {
      await openDeletedUser(() => press("Edit"));
      await press("Save");
      await expectText("This user is no longer there.");
      await press("Back");
    },
    message: "This user has been deleted.",
    name: "Robin's Tablet",
  },
  {
    what: "automation",
    async visit() {
      await open();
      clearHistoryAndPush("/app/automations");
      await tap(page.getByText("Closing Time"));
      server.account.buildings[0].automations.length = 0;
      Dispatch("LOCATION_POLL_TIMER");
    },
    message: "This automation has been deleted.",
    name: "Closing Time",
  },
  {
    what: "device whose settings are open",
    async visit() {
      await open("Sales Floor", "Settings");
      removeDevice();
    },
    message: "This device has been removed.",
    name: "Sales Floor",
  },
])("a message says that the $what was deleted, and its list omits it", async ({ visit, message, name }) => {
  await visit();
  await expectText(message);
  // Expects that the message about the deletion has only replaced the page, and not the main menu beside it.
  expect(find("nav")).toBeDefined();
  await expect.element(button("Delete")).not.toBeInTheDocument();
  await press("Back");
  await expect.element(page.getByRole("main").getByRole("button", { name })).not.toBeInTheDocument();
});

test("deleting a user whom somebody else has already deleted returns to the list, without this user", async () => {
  await openDeletedUser();
  await press("Delete");
  await tap(button("Delete").last());
  await expect.element(button("New User")).toBeVisible();
  await expect.element(button("Robin's Tablet")).not.toBeInTheDocument();
});
