/** The events of a building, newest first. */
import { findBuilding, findDeviceById } from "../account";
import { defineArea } from "../area";
import { findFeature } from "../devices/device";
import { collectionLink } from "../links";
import { pageOfDays } from "../page_of_days";
import { on } from "../router";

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

/** The descriptions of thermostats' events. */
const descriptions = [
  "Set to Cooling",
  "Set to System Idle",
  "Heat setpoint set to 70",
  "Cool setpoint set to 75",
];

/** How many devices of each building have sample events. */
const ACTIVE_DEVICES = 2;

defineArea({
  startBuilding({ devices }) {
    const active = devices.filter((device) => findFeature(device, "thermostat")).slice(0, ACTIVE_DEVICES);
    const events = Array.from({ length: active.length > 0 ? 90 : 0 }, (_, i) => ({
      device_name: active[i % active.length].name,
      user_name: "Device Event",
      description: descriptions[i % descriptions.length],
      occurred_at: new Date(Date.now() - i * 47 * 60_000).toISOString(),
    }));
    return { events };
  },
  links: {
    building({ id, events }) {
      const href = `/mobile/houses/${id}/events`;
      return { child: { ...collectionLink("event", href, []), data: listPage(href, events) } };
    },
    device: ({ id }) => ({ filter_events: { href: `/mobile/events?device_id=${id}` } }),
  },
});

const listPage = (href: string, events: ServiceEvent[], query?: URLSearchParams) =>
  pageOfDays("event", href, events, ({ occurred_at }) => occurred_at, query);

on("GET /mobile/houses/:building/events", (call) =>
  listPage(call.path, findBuilding(call).events, call.query),
);

on("GET /mobile/events", (call) => {
  const { id, name } = findDeviceById(call.account, Number(call.query.get("device_id")));
  const all = call.account.buildings.flatMap(({ events }) => events);
  const own = all.filter(({ device_name }) => device_name === name);
  return listPage(`/mobile/events?device_id=${id}`, own, call.query);
});
