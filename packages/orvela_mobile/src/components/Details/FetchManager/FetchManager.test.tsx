import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { CannedRequest } from "orvela_mobile/http/canned_answers";
import { http } from "orvela_mobile/http/client";
import { BaseModel } from "orvela_mobile/models/base_model";
import { Location } from "orvela_mobile/models/location";
import { controlTimers } from "ov-components/testing/controlTimers";
import { draw } from "ov-components/testing/draw";
import { sleep } from "ov-components/utils/sleep";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { FetchManager, type FetchManagerRecord } from "./index";

type Lamp = BaseModel<{ name?: string; wattage?: number }>;

const OBSERVED = [
  "DISABLE_LOCATION_POLLING",
  "ENABLE_LOCATION_POLLING",
  "SERVERSIDE_ERROR_OCCURRED",
] as const;

const pass = controlTimers();
/** Advances the time until the simulated server has replied to all requests. */
const reply = () => pass(http.answerDelay);

/** The app's requests and dispatched actions, in their order. */
let log: string[];
let answerId: number;

beforeEach(() => {
  log = [];
  answerId = http.intercept({ url: /./, reply: answer });
  for (const type of OBSERVED) Dispatch.on(type, () => log.push(type), log);
});
afterEach(() => {
  http.clearIntercept(answerId);
  Dispatch.off(null, null, log);
});

function answer({ url }: CannedRequest) {
  log.push(`GET ${url}`);
  const lamp = { name: "Desk lamp", wattage: null, _links: { self: { href: "lamp" } } };
  return JSON.stringify(url === "lamp/details" ? { wattage: 60 } : lamp);
}

function createLamp({ hasDetails }: { hasDetails: boolean }): Lamp {
  const details = hasDetails && { details: { href: "lamp/details" } };
  return new BaseModel({ name: "Lamp", _links: { self: { href: "lamp" }, ...details } }, { parse: true });
}

function show(lamp: Lamp) {
  let latest!: FetchManagerRecord;
  const { redraw } = draw(
    <FetchManager model={lamp}>
      {(record) => {
        latest = record;
        return null;
      }}
    </FetchManager>,
  );
  return { remove: () => redraw(null), record: () => latest };
}

test("an open page fetches the details at once, then model and details at each tick of the poll timer, instead of the building", async () => {
  const lamp = createLamp({ hasDetails: true });
  const { record, remove } = show(lamp);
  expect(record()).toMatchObject({ progressShown: true, isFetchingDetails: true });
  reply();
  await expect.poll(record).toMatchObject({ progressShown: false, isFetchingDetails: false });
  expect(lamp.get("wattage")).toBe(60);
  expect(log.splice(0)).toEqual(["DISABLE_LOCATION_POLLING", "GET lamp/details"]);

  const changes = vi.fn();
  lamp.on("change", changes);
  Dispatch("LOCATION_POLL_TIMER");
  Dispatch("LOCATION_POLL_TIMER");
  await expect.poll(record).toMatchObject({ progressShown: false, isFetchingModelAndMaybeDetails: true });
  reply();
  await expect.poll(record).toMatchObject({ isFetchingModelAndMaybeDetails: false });
  expect(log.splice(0)).toEqual(["GET lamp", "GET lamp/details"]);
  expect(changes).toHaveBeenCalledOnce();
  expect(lamp.attributes).toMatchObject({ name: "Desk lamp", wattage: 60 });

  remove();
  Dispatch("LOCATION_POLL_TIMER");
  reply();
  await sleep(0);
  expect(log).toEqual(["ENABLE_LOCATION_POLLING"]);
});

test("the model and its details are fetched again after the building was reloaded", async () => {
  const { record } = show(createLamp({ hasDetails: true }));
  reply();
  await expect.poll(record).toMatchObject({ isFetchingDetails: false });
  log.length = 0;
  Dispatch("LOCATION_CHANGE", new Location());
  reply();
  await expect.poll(() => log).toEqual(["GET lamp", "GET lamp/details"]);
});

test("unmounting cancels the request for the details, but the model still gets the reply to a refresh", async () => {
  const lamp = createLamp({ hasDetails: true });
  const { remove } = show(lamp);
  Dispatch("LOCATION_POLL_TIMER");
  const setDetails = vi.spyOn(lamp, "set");
  remove();
  reply();
  await expect.poll(() => lamp.get("name")).toBe("Desk lamp");
  expect(setDetails).toHaveBeenCalledOnce();
  expect(log.filter((entry) => !entry.startsWith("GET"))).toEqual([
    "DISABLE_LOCATION_POLLING",
    "ENABLE_LOCATION_POLLING",
  ]);
});

test("a model without details is only fetched on request, and the progress bar is shown meanwhile", async () => {
  const { record } = show(createLamp({ hasDetails: false }));
  Dispatch("LOCATION_POLL_TIMER");
  expect(log).toEqual([]);

  record().runPromiseWithProgress(record().fetchModelAndMaybeDetails);
  await expect.poll(record).toMatchObject({ progressShown: true });
  reply();
  await expect.poll(record).toMatchObject({ progressShown: false });
  expect(log).toEqual(["DISABLE_LOCATION_POLLING", "GET lamp", "ENABLE_LOCATION_POLLING"]);
});

test("the spinner disappears if an operation fails, and operations also run after unmounting", async () => {
  const { record, remove } = show(createLamp({ hasDetails: false }));
  record().runPromiseWithSpinner(() => {
    throw new Error("no action link");
  }, "Saving");
  await sleep(0);
  expect(record()).toMatchObject({ spinnerShown: false, spinnerMessage: undefined });

  remove();
  const operation = vi.fn(async () => {});
  record().runPromiseWithSpinner(operation);
  expect(operation).toHaveBeenCalledOnce();
  await record().fetchModelAndMaybeDetails();
  expect(log).toEqual([]);
});
