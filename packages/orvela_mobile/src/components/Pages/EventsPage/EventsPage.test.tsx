import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { BackButtonListener } from "ov-components/BackButtonResponder";
import { tap } from "ov-components/testing/tap";
import { sleep } from "ov-components/utils/sleep";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();

const rows = () => [
  ...document.querySelectorAll<HTMLElement>("[data-component-prop-id=events] [data-component-name=Item]"),
];
const shownDevices = () =>
  new Set(
    rows().map(
      (row) =>
        row.querySelector("[data-component-section=label] [data-component-section=label]")?.textContent,
    ),
  );
const countReadings = () => server.requests.filter(({ path }) => path === "/mobile/houses/1/events").length;
const expectCovered = (isCovered: boolean) => expect.poll(() => Store.spinnerShown).toBe(isCovered);
const pager = (text: string) => page.getByRole("button", { name: text, exact: true });

test("events can be paged and filtered by date, and polling doesn't change the open page", async () => {
  await open();
  clearHistoryAndPush("/app/events");
  await expect.element(pager("1 of 5")).toBeVisible();
  rows().at(-1)?.scrollIntoView();
  await tap(pager("Next page"));
  await expect.element(pager("2 of 5")).toBeVisible();
  await expect.poll(() => rows()[0].getBoundingClientRect().top).toBeGreaterThan(0);

  const [first] = rows();
  server.requests.length = 0;
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => server.requests.length).toBeGreaterThan(1);
  expect(rows()[0].textContent).toBe(first.textContent);

  // Not today: the server's day may still be in the future here, and the filter refuses that.
  const yesterday = new Date(Date.now() - 86_400_000).toISOString().slice(0, 10);
  await tap(pager("Filter"));
  await page.getByLabelText("From").fill(yesterday);
  await tap(pager("Apply"));
  const { events } = server.account.buildings[0];
  const count = events.filter(({ occurred_at }) => occurred_at >= yesterday).length;
  await expect.element(pager(`1 of ${Math.ceil(count / 20)}`)).toBeVisible();

  server.misbehave("GET /mobile/houses/1/events", "drop", 1);
  await tap(pager("Filter"));
  await tap(pager("Apply"));
  await expect.element(page.getByText("The events could not be loaded.").first()).toBeVisible();
  expect(rows()).toHaveLength(20);
});

test("a device's page of events never shows events of other devices", async () => {
  await open("Sales Floor");
  await tap(page.getByRole("main").getByRole("button", { name: "Events" }));
  await expect.poll(shownDevices).toEqual(new Set(["Sales Floor"]));
  history.goBack();

  server.misbehave("GET /mobile/events", { error: 500 }, 1);
  await tap(page.getByRole("main").getByRole("button", { name: "Events" }));
  await expect.element(page.getByText("The events could not be loaded.")).toBeVisible();
  expect(rows()).toEqual([]);

  clearHistoryAndPush("/app/events");
  await expect.poll(shownDevices).toEqual(new Set(["Sales Floor", "Stock Room"]));
});

test.each([
  ["in the middle of the page", 9],
  ["at the end of the page", 17],
])("an event %s doesn't move when newer events appear above it", async (_, position) => {
  const { events } = server.account.buildings[0];
  // Makes the old rows higher than the new ones, so that the list becomes shorter.
  for (const event of events) event.user_name = "Somebody with a long name";
  await open();
  clearHistoryAndPush("/app/events");
  await expect.element(pager("1 of 5")).toBeVisible();
  const row = rows()[position];
  row.scrollIntoView();
  const place = row.getBoundingClientRect().top;
  const latest = {
    ...events[0],
    user_name: "Ann",
    description: "Unlocked",
    occurred_at: new Date().toISOString(),
  };
  events.unshift(latest, latest);
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(() => rows()[1].textContent).toContain("Unlocked");
  expect(row.isConnected).toBe(true);
  expect(row.getBoundingClientRect().top).toBe(place);
});

test("events that could not be loaded are requested again at the next poll, and by the menu", async () => {
  await open();
  // Stops the automatic polls, so that the events are only loaded again when the test asks for it.
  Dispatch("TEARDOWN_LOCATION_POLLING");
  server.misbehave("GET /mobile/houses/1/events", "drop", 2);
  clearHistoryAndPush("/app/events");
  const message = page.getByText("The events could not be loaded.");
  await expect.element(message).toBeVisible();
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(countReadings).toBe(2);
  await expect.element(message).toBeVisible();
  await press("Menu");
  await press("Events");
  await expect.element(pager("1 of 5")).toBeVisible();
});

async function openFirstPage() {
  history.push("/app/events");
  await expect.element(pager("1 of 5")).toBeVisible();
}

test.each([
  ["the events", () => {}, () => history.push("/app/events")],
  ["another page of events", openFirstPage, () => press("Next page")],
])(
  "Back hides the spinner while loading %s, and the late reply doesn't hide the next spinner",
  async (_, arrive, wait) => {
    await open();
    await arrive();
    const answer = server.misbehave("GET /mobile/houses/1/events", "held");
    await wait();
    await expectCovered(true);
    BackButtonListener.getSingleton()?.processBackButtonPress();
    // Expects that the spinner disappears although the server hasn't replied yet.
    await expectCovered(false);

    Dispatch("SHOW_SPINNER", "Saving");
    answer();
    await expect.poll(countReadings).toBeGreaterThan(0);
    await sleep(100);
    await expect.element(page.getByText("Saving")).toBeVisible();
    Dispatch("HIDE_SPINNER");
  },
);
