import { ResourceMap } from "orvela_mobile/framework/resource";
import { http } from "orvela_mobile/http/client";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { DateRangeFilterSchema } from "./date_range_filter_schema";
import { EventCollection } from "./event_collection";

const answers: number[] = [];
beforeEach(() => {
  http.answerDelay = 0;
});
afterEach(() => {
  vi.useRealTimers();
  for (const id of answers.splice(0)) http.clearIntercept(id);
});

const page = (description: string, start_date: string | null) => ({
  items: [{ description }],
  _links: {
    self: { href: "events" },
    filter: {
      href: "events?from={start_date}&to={end_date}",
      templated: true,
      data: {
        fields: [{ name: "start_date", value: start_date }, { name: "end_date" }],
        default_values: { start_date: null },
      },
    },
  },
});

test("events are filtered with the form from their reply, and the form can be reset", async () => {
  const events = new EventCollection();
  await expect(events.applyFilterParams()).rejects.toThrow("no filter link");
  events.set(page("Locked", null), { parse: true });
  answers.push(
    http.intercept({
      url: "events?from=2020-01-02&to=",
      reply: JSON.stringify(page("Opened", "2020-01-02")),
    }),
  );
  const onReset = vi.fn();
  const onSync = vi.fn();
  events.on("reset", onReset).on("sync", onSync);

  events.getFilterSchema()?.set("start_date", "2020-01-02");
  await events.applyFilterParams();
  expect(events.map((event) => event.get("description"))).toEqual(["Opened"]);
  expect(events.getFilterSchema()?.get("start_date")).toBe("2020-01-02");
  expect(onReset).toHaveBeenCalledOnce();

  events.clearFilter();
  expect(events.getFilterSchema()?.get("start_date")).toBe(null);
  expect(events.getFilterSchema()?.getSchemaFields()[0].value).toBe(null);
  expect(onSync).toHaveBeenCalledOnce();

  events.getFilterSchema()?.set("start_date", "2021-01-01");
  await expect(events.applyFilterParams()).rejects.toMatchObject({ statusText: "abort" });
  expect(events.length).toBe(1);
});

test("a poll doesn't reset the filter form", () => {
  const events = new EventCollection();
  events.set(page("Locked", null), { parse: true });
  const form = events.getFilterSchema();
  form?.set("start_date", "2020-01-02");
  events.set(page("Opened", null), { parse: true });
  events.set({ items: [], _links: {} }, { parse: true });
  expect(events.getFilterSchema()).toBe(form);
  expect(form?.get("start_date")).toBe("2020-01-02");
});

test("events aren't registered in `ResourceMap`", () => {
  const events = new EventCollection();
  for (const href of ["events/1", "events/2"]) {
    events.set({ items: [{ description: "Locked", _links: { self: { href } } }] }, { parse: true });
    expect(events.map((event) => event.url())).toEqual([href]);
    expect(ResourceMap.findByHref(href)).toBeUndefined();
  }
});

test.each([
  ["nothing chosen", undefined, undefined, null],
  ["today alone", "2020-05-10", undefined, null],
  ["one day", "2020-05-09", "2020-05-09", null],
  ["tomorrow", "2020-05-11", undefined, { start_date: ["Date too late"] }],
  [
    "the end first",
    "2020-05-09",
    "2020-05-08",
    { start_date: ["Date too late"], end_date: ["Date too early"] },
  ],
  ["no dates at all", "soon", "later", null],
])("a range of dates: %s", (_case, start_date, end_date, errors) => {
  vi.useFakeTimers({ toFake: ["Date"], now: new Date(2020, 4, 10, 8) });
  const schema = new DateRangeFilterSchema(
    { fields: [{ name: "start_date" }, { name: "end_date" }] },
    { parse: true },
  );
  schema.set({ start_date, end_date });
  expect(schema.validate(schema.attributes)).toEqual(errors);
});
