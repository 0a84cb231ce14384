/** Garden sprinklers with their zones. */
import { type Action, createDevice, type Device, feature } from "./device";

export const ZONES = ["Front Lawn", "Flower Beds"];

export function sprinkler(id: number): Device {
  const device: Device = createDevice(id, "Garden Sprinkler", "sprinkler", "sprinkler_off", [
    feature(
      "sprinkler",
      {},
      {
        standby_mode: {
          run: ({ device, body }) => {
            Object.assign(device.details ?? {}, { standby_mode: body.value });
          },
        },
        stop_water: { run: ({ device }) => water(device, undefined) },
        water_zones: { run: offerZones },
      },
    ),
  ]);
  device.details = { standby_mode: false };
  water(device, undefined);
  return device;
}

/** The form in which a zone is chosen. Each zone links to a form of its own. */
const offerZones: Action["run"] = ({ device }) => ({
  title: "Water Zones",
  _links: {
    "child-schema": ZONES.map((label, zone) => ({
      data: {
        label,
        icon: "sprinkler_on",
        _links: { next: { href: `/mobile/devices/${device.id}/zones/${zone}` } },
      },
    })),
  },
});

/** Starts to water a zone, or stops watering if `zone` is undefined. */
export function water(device: Device, zone: string | undefined): void {
  const icon = { name: zone ? "sprinkler_on" : "sprinkler_off", modifiers: [] };
  const status = zone ? `Watering ${zone}` : "Idle";
  device.icon = icon;
  device.fields = { status };
  Object.assign(device.details ?? {}, { icon, status });
}
