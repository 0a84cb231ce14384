/**
 * Tests that users can continue their work on a page after a lost connection, during which "Service Unavailable"
 * replaces the page.
 */
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, type RoutePath } from "orvela_mobile/history";
import { button, expectText, field, press, route } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { find } from "ov-components/testing/find";
import { tap } from "ov-components/testing/tap";
import { beforeEach, expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();
beforeEach(() => {
  server.work.duration = 0;
});

async function cover() {
  Dispatch("NETWORK_CONNECTION_DOWN");
  await expect.element(button("Retry")).toBeInTheDocument();
}
const uncover = () => Dispatch("NETWORK_CONNECTION_UP");

async function openAt(path: Parameters<typeof clearHistoryAndPush>[0]) {
  await open();
  clearHistoryAndPush(path);
}
const enter = (name: string, value: string) => field(name).fill(value);
const confirm = (name: string) => tap(button(name).last());
const listNames = (list: Iterable<{ name: string }>) => [...list].map(({ name }) => name);
const count = (call: string) => server.requests.filter(({ path }) => path.endsWith(call)).length;
const getBuilding = () => server.account.buildings[0];
const getCodes = () => server.findDevice(31).codes ?? [];

interface Work {
  title: string;
  /** Opens the page and performs all steps up to the tap that sends the request. */
  work: () => Promise<unknown>;
  sends: string;
  leadsTo: RoutePath;
  result: () => unknown;
  expected: unknown;
}

test.each<Work>([
  {
    title: "a new building is saved",
    async work() {
      await openAt("/app/buildings");
      await press("New Building");
      await enter("Name", "Annex");
      await press("Save");
    },
    sends: "POST /mobile/houses",
    leadsTo: "/app/buildings",
    result: () => listNames(server.account.buildings),
    expected: ["Main Street Store", "Harbor Warehouse", "Annex"],
  },
  {
    title: "a building is deleted",
    async work() {
      server.account.buildings[1].devices.length = 0;
      await openAt("/app/buildings");
      await press("Harbor Warehouse");
      await press("Delete");
      await expectText("Are you sure you want to delete this Building?");
      await confirm("Delete");
    },
    sends: "DELETE /mobile/houses/2",
    leadsTo: "/app/buildings",
    result: () => listNames(server.account.buildings),
    expected: ["Main Street Store"],
  },
  {
    title: "a new user is saved",
    async work() {
      await openAt("/app/phones");
      await press("New User");
      await enter("Name", "Cleaning Crew");
      await press("Save");
    },
    sends: "POST /mobile/phones",
    leadsTo: "/app/phones",
    result: () => listNames(server.account.phones).filter((name) => name === "Cleaning Crew"),
    expected: ["Cleaning Crew"],
  },
  {
    title: "a user is deleted",
    async work() {
      await openAt("/app/phones");
      await press("Robin's Tablet");
      await press("Delete");
      await confirm("Delete");
    },
    sends: "DELETE /mobile/phones",
    leadsTo: "/app/phones",
    result: () => listNames(server.account.phones).includes("Robin's Tablet"),
    expected: false,
  },
  {
    title: "a new contact is saved",
    async work() {
      await openAt("/app/alerts");
      await confirm("Users");
      await press("New Contact");
      await enter("Name", "Lee Park");
      await enter("Phone Number", "217 555 0188");
      await press("Save");
    },
    sends: "POST /mobile/contacts",
    leadsTo: "/app/alerts/users",
    result: () => listNames(server.account.contacts),
    expected: ["Kim Osei", "Night Watch", "Lee Park"],
  },
  {
    title: "a new group is saved",
    async work() {
      await open();
      clearHistoryAndPush("/app/groups/add");
      await enter("Name", "Front");
      await press("Sales Floor");
      await press("Save");
    },
    sends: "POST /mobile/houses/1/groups",
    leadsTo: "/app/home",
    result: () => listNames(getBuilding().devices).filter((name) => name === "Front"),
    expected: ["Front"],
  },
  {
    title: "a group is deleted",
    async work() {
      await open("Offices");
      await press("Edit");
      await press("Delete");
      await confirm("Delete");
    },
    sends: "DELETE /mobile/devices",
    leadsTo: "/app/home",
    result: () => listNames(getBuilding().devices).includes("Offices"),
    expected: false,
  },
  {
    title: "an automation is saved",
    async work() {
      await openAt("/app/automations");
      await tap(page.getByText("Closing Time"));
      await press("Edit");
      await enter("Name", "Good Night");
      await press("Save");
    },
    sends: "/commit",
    leadsTo: "/app/automations/details",
    result: () => listNames(getBuilding().automations),
    expected: ["Good Night"],
  },
  {
    title: "an automation is deleted",
    async work() {
      await openAt("/app/automations");
      await tap(page.getByText("Closing Time"));
      await press("Delete");
      await press("OK");
    },
    sends: "DELETE /mobile/automations",
    leadsTo: "/app/automations",
    result: () => listNames(getBuilding().automations),
    expected: [],
  },
  {
    title: "a new user code is saved",
    async work() {
      await open("Front Door", "Set User Codes");
      await press("Add User Code");
      await enter("Name", "Night Shift");
      await page.getByLabelText("Code", { exact: true }).fill("0042");
      await press("Save");
    },
    sends: "POST /mobile/devices/31/user_codes",
    leadsTo: "/app/devices/user-codes",
    result: () => listNames(getCodes()),
    expected: ["Manager", "Cleaning Crew", "Night Shift"],
  },
  {
    title: "a user code is deleted",
    async work() {
      await open("Front Door", "Set User Codes", "Manager");
      await press("Delete");
      await press("Yes, Delete");
    },
    sends: "DELETE",
    leadsTo: "/app/devices/user-codes",
    result: () => listNames(getCodes()),
    expected: ["Cleaning Crew"],
  },
  {
    title: "a temporary code is set",
    async work() {
      await open("Front Door", "Temporary Code");
      await page.getByLabelText("Code", { exact: true }).fill("0042");
      await press("Save");
    },
    sends: "set_temporary",
    leadsTo: "/app/devices/details",
    result: () => count("set_temporary"),
    expected: 1,
  },
  {
    title: "an alert setting is applied",
    async work() {
      await open("Sales Floor", "Settings", "Alerts", "Thermostat Fault Alerts");
      await tap(page.getByRole("checkbox"));
      await press("Apply");
      await press("No");
    },
    sends: "set_sensor_fault_enabled",
    leadsTo: "/app/devices/thermostat-alerts",
    result: () => count("set_sensor_fault_enabled"),
    expected: 1,
  },
  {
    title: "a code for a new device is requested",
    async work() {
      server.work.duration = 60_000;
      await open();
      clearHistoryAndPush("/app/devices/add");
      await enter("Name", "Lounge");
      await press("Get Code");
    },
    sends: "POST /mobile/houses/1/enrollments",
    leadsTo: "/app/devices/add/enrolling-device",
    result: () => server.account.enrollments.size,
    expected: 1,
  },
])("$title: once, and the next page opens after a reply during a lost connection", async (each) => {
  const answer = server.misbehave(each.sends, "held");
  await each.work();
  await expect.poll(() => Store.spinnerShown).toBe(true);
  await cover();
  answer();
  await expect.poll(() => Store.spinnerShown).toBe(false);
  uncover();
  await expect.poll(route).toBe(each.leadsTo);
  expect(each.result()).toEqual(each.expected);
});

test("an error that arrives during a lost connection is shown at its field afterwards", async () => {
  await openAt("/app/phones");
  await press("New User");
  await enter("Name", "Night Shift");
  const answer = server.misbehave("POST /mobile/phones", "held");
  await press("Save");
  await cover();
  answer();
  await expect.poll(() => Store.spinnerShown).toBe(false);
  uncover();
  await expect.element(field("Name")).toHaveAccessibleDescription("There is another user with this name");
  await expect.element(field("Name")).toHaveValue("Night Shift");
});

const placeOfLastEvent = () =>
  find("main [data-component-prop-id=events]")?.lastElementChild?.getBoundingClientRect().bottom;

test.each([
  {
    page: "the events",
    async arrive() {
      await openAt("/app/events");
      await press("Next page");
      await expectText("2 of 5");
      await press("Next page");
      await expectText("3 of 5");
      await expect.poll(() => Store.spinnerShown).toBe(false);
      find("main [data-component-prop-id=events]")?.scrollIntoView({ block: "end" });
    },
    async look() {
      await expectText("3 of 5");
      await expect.poll(placeOfLastEvent).toBeLessThan(innerHeight);
    },
  },
  {
    page: "the history of a thermostat",
    async arrive() {
      await open("Sales Floor", "History");
      await expectText("Fan Only Runtime");
      server.misbehave("get_runtime_history", { error: 500 });
    },
    look: () => expectText("Fan Only Runtime"),
  },
  {
    page: "a new group",
    async arrive() {
      await openAt("/app/groups/add");
      await enter("Name", "Front");
    },
    look: () => expect.element(field("Name")).toHaveValue("Front"),
  },
  {
    page: "the settings of a building",
    async arrive() {
      await openAt("/app/settings/home-settings");
      await enter("Contact", "Night Shift");
    },
    look: () => expect.element(field("Contact")).toHaveValue("Night Shift"),
  },
])("$page: the page is unchanged after a lost connection", async ({ arrive, look }) => {
  await arrive();
  await look();
  await cover();
  uncover();
  await look();
});
