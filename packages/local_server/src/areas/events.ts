/** What has happened in a building, newest first. */
import { findBuilding, findDevice } from "../account";
import { defineArea } from "../area";
import { collectionLink, pageOf } from "../links";
import { type Call, on } from "../router";

declare module "../account" {
  interface Building {
    events: ServiceEvent[];
  }
}

interface ServiceEvent {
  device_name: string;
  user_name: string;
  description: string;
  occurred_at: string;
}

const descriptions = [
  "Set to Cooling",
  "Set to System Idle",
  "Heat setpoint set to 70",
  "Cool setpoint set to 75",
];

/** They take turns. */
const ACTIVE_DEVICES = 2;

defineArea({
  startBuilding: ({ devices }) => ({
    events: Array.from({ length: devices.length > 0 ? 90 : 0 }, (_, i) => ({
      device_name: devices[i % Math.min(devices.length, ACTIVE_DEVICES)].name,
      user_name: "Device Event",
      description: descriptions[i % descriptions.length],
      occurred_at: new Date(Date.now() - i * 47 * 60_000).toISOString(),
    })),
  }),
  links: {
    building({ id, events }) {
      const href = `/mobile/houses/${id}/events`;
      return { child: { ...collectionLink("event", href, []), data: pageOf("event", href, events, 1) } };
    },
    device: ({ id }) => ({ filter_events: { href: `/mobile/events?device_id=${id}` } }),
  },
});

/** The page that was asked for, of the events between the two days if any were given. */
function answerPage({ query }: Call, href: string, all: ServiceEvent[]) {
  const days = all.map(({ occurred_at }) => occurred_at.slice(0, 10));
  const default_values = { start_date: days.at(-1) ?? today(), end_date: today() };
  const start = query.get("start_date") || default_values.start_date;
  const end = query.get("end_date") || default_values.end_date;
  const chosen = all.filter((_, i) => days[i] >= start && days[i] <= end);

  const withDays = (from: string, to: string) =>
    `${href}${href.includes("?") ? "&" : "?"}start_date=${from}&end_date=${to}`;
  const reply = pageOf("event", withDays(start, end), chosen, Number(query.get("page") ?? 1));
  const fields = [
    { name: "start_date", label: "From", type: "date", value: start },
    { name: "end_date", label: "To", type: "date", value: end },
  ];
  const filter = {
    href: withDays("{start_date}", "{end_date}"),
    templated: true,
    data: { fields, default_values },
  };
  return { ...reply, _links: { ...reply._links, self: { href }, filter } };
}

const today = () => new Date().toISOString().slice(0, 10);

on("GET /mobile/houses/:building/events", (call) => answerPage(call, call.path, findBuilding(call).events));

on("GET /mobile/events", (call) => {
  const { id, name } = findDevice(call.account, Number(call.query.get("device_id")));
  const all = call.account.buildings.flatMap(({ events }) => events);
  const own = all.filter(({ device_name }) => device_name === name);
  return answerPage(call, `/mobile/events?device_id=${id}`, own);
});
