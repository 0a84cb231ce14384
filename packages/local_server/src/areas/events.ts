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

defineArea({
  startBuilding: ({ devices: [device] }) => ({
    events: Array.from({ length: device ? 45 : 0 }, (_, i) => ({
      device_name: device.name,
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

const askedPage = ({ query }: Call) => Number(query.get("page") ?? 1);

on("GET /mobile/houses/:building/events", (call) =>
  pageOf("event", call.path, findBuilding(call).events, askedPage(call)),
);

on("GET /mobile/events", (call) => {
  const { id, name } = findDevice(call.account, Number(call.query.get("device_id")));
  const all = call.account.buildings.flatMap(({ events }) => events);
  const own = all.filter(({ device_name }) => device_name === name);
  return pageOf("event", `/mobile/events?device_id=${id}`, own, askedPage(call));
});
