/** The account's saved schedules, which can be applied to any thermostat. */
import { find, nextId } from "../account";
import { defineArea } from "../area";
import { describeSchedule, readWeek, type SavedSchedule, startingSchedules } from "../devices/schedule";
import { on } from "../router";

declare module "../account" {
  interface Account {
    schedules: SavedSchedule[];
  }
}

defineArea({ start: () => ({ schedules: startingSchedules() }) });

on("GET /mobile/schedules", ({ account }) => ({ items: account.schedules.map(describeSchedule) }));

on("POST /mobile/schedules", ({ account, body }) => {
  const saved = { name: body.name, ...readWeek(body), id: nextId(account.schedules) };
  account.schedules.push(saved);
  return describeSchedule(saved);
});

on("PUT /mobile/schedules/:schedule", ({ account, params, body }) => {
  const saved = find(account.schedules, ({ id }) => id === Number(params.schedule), "schedule");
  return describeSchedule(Object.assign(saved, { name: body.name }, readWeek(body)));
});

on("DELETE /mobile/schedules/:schedule", ({ account, params }) => {
  account.schedules = account.schedules.filter(({ id }) => id !== Number(params.schedule));
  return {};
});
