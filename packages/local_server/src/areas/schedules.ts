/** Schedules that were saved to be used again. */
import { defineArea } from "../area";
import { describeSchedule, readWeek, type SavedSchedule, startingSchedules } from "../devices/schedule";
import { Refusal } from "../reply";
import { on } from "../router";

declare module "../account" {
  interface Account {
    schedules: SavedSchedule[];
  }
}

defineArea({ start: () => ({ schedules: startingSchedules() }) });

on("GET /mobile/schedules", ({ account }) => ({ items: account.schedules.map(describeSchedule) }));

on("POST /mobile/schedules", ({ account, body }) => {
  const id = Math.max(0, ...account.schedules.map((schedule) => schedule.id)) + 1;
  const saved = { name: body.name, ...readWeek(body), id };
  account.schedules.push(saved);
  return describeSchedule(saved);
});

on("PUT /mobile/schedules/:schedule", ({ account, params, body }) => {
  const saved = account.schedules.find(({ id }) => id === Number(params.schedule));
  if (!saved) throw new Refusal(404, "This schedule has been deleted.");
  return describeSchedule(Object.assign(saved, { name: body.name }, readWeek(body)));
});

on("DELETE /mobile/schedules/:schedule", ({ account, params }) => {
  account.schedules = account.schedules.filter(({ id }) => id !== Number(params.schedule));
  return {};
});
