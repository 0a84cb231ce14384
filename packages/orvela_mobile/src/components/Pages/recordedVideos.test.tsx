import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { expectText, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { find } from "ov-components/testing/find";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();

const WARNING = /Video storage is now full/;
const listKept = () => server.account.buildings[0].videos;
const findCard = (name: string) => find("[data-item-type=video]", name);
const listShown = () =>
  [...document.querySelectorAll<HTMLImageElement>("[data-item-type=video] img")].map(({ alt }) => alt);
const pressOn = (card: string, name: string) =>
  tap(() =>
    [...(findCard(card)?.querySelectorAll("button") ?? [])].find((each) => each.textContent === name),
  );
const expectFree = () => expect.poll(() => Store.spinnerShown).toBe(false);

async function openVideos() {
  await open();
  clearHistoryAndPush("/app/videos");
}

test("Back from a video restores the filter, the page and the scroll position of the list", async () => {
  await openVideos();
  await expectText("1 of 3");
  const start = new Date(Date.now() - 6 * 86_400_000).toISOString().slice(0, 10);
  const names = listKept()
    .filter(({ created_at }) => created_at.slice(0, 10) >= start)
    .map(({ name }) => name);
  await press("Filter");
  await page.getByLabelText("From").fill(start);
  await press("Apply");
  await expectText("1 of 2");
  await press("Next page");
  await expect.poll(listShown).toEqual(names.slice(20));

  const last = names[names.length - 1];
  findCard(last)?.scrollIntoView();
  const place = findCard(last)?.getBoundingClientRect().top;
  server.requests.length = 0;
  await tap(() => findCard(last)?.querySelector("button") ?? undefined);
  await expect.poll(() => server.requests.at(-1)?.path).toMatch(/videos\/\d+\/hd_url$/);
  history.goBack();
  await expect.poll(() => findCard(last)?.getBoundingClientRect().top).toBe(place);
  expect(listShown()).toEqual(names.slice(20));
  expect(server.requests.filter(({ path }) => path.endsWith("/videos"))).toEqual([]);
});

test("a video can be renamed, protected and deleted, and the warning about full storage then disappears", async () => {
  await openVideos();
  await expectText(WARNING);
  await pressOn("Street Camera 44", "Edit");
  await page.getByLabelText("Name").fill("Delivery");
  await tap(page.getByRole("checkbox"));
  await press("Save");
  await expect.poll(() => findCard("Delivery")?.textContent).toContain("Protected");
  await expectFree();

  await pressOn("Door Camera 45", "Delete");
  await press("Cancel");
  expect(listKept()).toHaveLength(45);
  await pressOn("Door Camera 45", "Delete");
  await press("OK");
  await expect.element(page.getByText(WARNING)).not.toBeInTheDocument();
  expect(listShown()).toEqual(
    listKept()
      .slice(0, 20)
      .map(({ name }) => name),
  );

  await pressOn("Delivery", "Edit");
  await press("Delete");
  await press("Delete");
  await expect.poll(() => listShown()[0]).toBe("Door Camera 43");
  expect(listKept()).toHaveLength(43);
});

test("deleting the only video on the last page opens the previous page", async () => {
  server.account.buildings[0].videos.splice(21);
  await openVideos();
  await expectText("1 of 2");
  await press("Next page");
  await expect.poll(listShown).toHaveLength(1);
  await pressOn(listShown()[0], "Delete");
  await press("OK");
  await expectText("1 of 1");
  expect(listShown()).toHaveLength(20);
});

test.each([
  ["refuses this", { error: 500 }],
  ["can't be reached", "drop"],
] as const)("a video that the user deletes stays in the list if the server %s", async (_, misbehaviour) => {
  await openVideos();
  await expect.poll(listShown).toHaveLength(20);
  server.misbehave(/mobile\/.*videos/, misbehaviour);
  await pressOn("Door Camera 45", "Delete");
  await press("OK");
  await expect.poll(() => server.requests.some(({ method }) => method === "DELETE")).toBe(true);
  await expectFree();
  expect(listShown()).toHaveLength(20);

  clearHistoryAndPush("/app/support");
  await expect.poll(listShown).toEqual([]);
  clearHistoryAndPush("/app/videos");
  await expectText("The videos could not be loaded.");
  expect(listShown()).toEqual([]);
});

test("missing data of a video are left out, and a missing picture is hidden", async () => {
  const record = { name: "Door", trigger: null, size: null, thumbnail: "/feeds/thumbnails/none" };
  server.misbehave("GET /mobile/houses/1/videos", { body: JSON.stringify([record]) });
  server.misbehave("/thumbnails/", { error: 404 });
  await openVideos();
  await expect.poll(() => findCard("Door")?.textContent).toBe("Door");
  await expect.poll(() => findCard("Door")?.querySelector("img")?.style.opacity).toBe("0");
});

test("a building without cameras has no videos", async () => {
  const [building] = server.account.buildings;
  building.devices = building.devices.filter(({ type }) => type !== "camera");
  await openVideos();
  await expectText("You currently don't have any recorded videos.");
});
