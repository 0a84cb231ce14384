import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { field, press, route } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();

const tile = (building: string) => page.getByRole("button", { name: building });
const name = field("Name");
const question = page.getByText("Are you sure you want to delete this Building?");
const listNames = () => server.account.buildings.map((building) => building.name);

async function openBuildings(...path: string[]) {
  await open();
  history.push("/app/buildings");
  for (const building of path) await tap(tile(building));
}

test("a building can be created, renamed and deleted", async () => {
  await openBuildings();
  await press("New Building");
  await press("Save");
  await expect.element(name).toHaveAccessibleDescription("Name is required");
  await name.fill("Annex");
  await press("Save");
  await tap(tile("Annex"));
  await expect.element(page.getByText("None")).toBeVisible();

  await press("Edit");
  await name.fill("North Annex");
  await field("Postal Code").fill("60601");
  await press("Save");
  await expect.element(page.getByText("60601")).toBeVisible();
  await expect.element(page.getByText("Building Configuration > North Annex")).toBeVisible();

  await press("Delete");
  await press("Cancel");
  expect(listNames()).toContain("North Annex");
  await press("Delete");
  await press("Delete");
  await expect.element(tile("North Annex")).not.toBeInTheDocument();
  await expect.element(tile("Harbor Warehouse")).toBeVisible();
  expect(listNames()).toEqual(["Main Street Store", "Harbor Warehouse"]);
});

test("a building with devices can't be deleted, even if this phone doesn't know about the devices", async () => {
  const [store, warehouse] = server.account.buildings;
  const devices = warehouse.devices.splice(0);
  await openBuildings("Harbor Warehouse");
  await expect.element(page.getByText("None")).toBeVisible();

  // Adds devices on the server, as if another user had done this while the page is open.
  warehouse.devices.push(...devices);
  await press("Delete");
  await expect.element(page.getByText("this building contains enrolled devices")).toBeVisible();
  await press("OK");

  server.misbehave("GET /mobile/houses/2", { error: 500, message: "Try again later." });
  await press("Delete");
  await expect.element(page.getByText("Try again later.").first()).toBeInTheDocument();
  expect(question.query()).toBeNull();
  expect(server.account.buildings).toEqual([store, warehouse]);
});

test("the last building can't be deleted", async () => {
  server.account.buildings.length = 1;
  await openBuildings("Main Street Store");
  await press("Delete");
  await expect.element(page.getByText("must have a minimum of one building")).toBeVisible();
});

test("another building becomes the current one if the user deletes the current building", async () => {
  await openBuildings();
  server.account.buildings[0].devices.length = 0;
  await tap(tile("Main Street Store"));
  await press("Delete");
  await press("Delete");
  await expect.poll(route).toBe("/app/buildings");
  await expect.poll(() => Store.appState?.currentLocation?.get("name")).toBe("Harbor Warehouse");
});

test("the only building that is left becomes the current one", async () => {
  server.account.buildings[1].devices.length = 0;
  await open();
  await press("Menu");
  await press("Dashboard");
  await expect.poll(() => Store.appState?.currentLocation).toBeNull();
  clearHistoryAndPush("/app/buildings");
  await tap(tile("Harbor Warehouse"));
  await press("Delete");
  await press("Delete");
  await press("Menu");
  await press("Create Group");
  await expect.element(name).toBeVisible();
});
