import { Store } from "orvela_mobile/flux_like/store";
import { field, press, route } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();

const name = field("Name");
const getPresets = (id: number) =>
  server.findDevice(id).features.find((feature) => feature.name === "vantor")?.fields.occupancy_setpoints;

async function openMenu(entry: string) {
  await press("Menu");
  await press(entry);
}

test("thermostats of the second building can be grouped, and setpoints can be applied to the group", async () => {
  server.work.duration = 0;
  await open();
  await openMenu("Dashboard");
  await open("Harbor Warehouse");
  await openMenu("Create Group");
  await name.fill("Dock");
  await press("Dispatch");
  await press("Save");

  await open("Dock");
  await press("Edit");
  await press("Cold Storage");
  await press("Save");

  await open("Dock", "Dispatch", "Setpoints");
  await tap(page.getByRole("button", { name: "up" }).first());
  await press("Apply");
  await press("Yes");
  server.requests.length = 0;
  await tap(page.getByRole("checkbox", { name: "Dock" }));
  await press("Apply");
  await expect
    .poll(() => [16, 17].map(getPresets))
    .toMatchObject([{ preset_heat1: 71 }, { preset_heat1: 71 }]);

  // Waits until the app loads the session again. This must not change the current building.
  await expect.poll(() => server.requests.some(({ path }) => path === "/mobile/session")).toBe(true);
  await expect.poll(() => Store.session?.isPopulating()).toBe(false);
  expect(Store.appState?.currentLocation?.get("name")).toBe("Harbor Warehouse");
});

test.each([
  ["can't be loaded", { error: 500, message: "Try again later." }, "Try again later."],
  ["doesn't exist", { body: '{"result":{"_links":{}}}' }, "No group can be created in this building."],
])(
  "if the form for a new group %s, the user returns to the dashboard and sees a message",
  async (_, answer, word) => {
    await open();
    server.misbehave("devices/new", answer);
    await openMenu("Create Group");
    await expect.element(page.getByText(word).first()).toBeInTheDocument();
    await expect.poll(route).toBe("/app/home");
  },
);
