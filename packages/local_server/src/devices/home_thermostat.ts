import { type Device, feature } from "./device";
import { homeWeek } from "./schedule";
import { thermostat } from "./thermostat";

/** A thermostat that knows nothing of occupancy: its week has periods with setpoints of their own. */
export function homeThermostat(id: number, name: string): Device {
  const device = thermostat({ id, name, temperature: 72 });
  const outside = feature("sensor", { sensor_type: "Outdoor Temperature", value: 48, unit: "°" });
  // Not a copy: the settings change the device that they were made for.
  return Object.assign(device, {
    features: [...device.features.filter((each) => !each.name.startsWith("vantor")), outside],
    settings: device.settings?.filter(({ type }) => type !== "vantor_timed_override"),
    schedule: homeWeek(),
  });
}
