import { type Device, feature } from "./device";
import { homeWeek } from "./schedule";
import { thermostat } from "./thermostat";

/**
 * Creates a residential thermostat. Unlike commercial ones, it doesn't distinguish occupied and unoccupied times.
 * Each period of its schedule has a name and setpoints.
 */
export function homeThermostat(id: number, name: string): Device {
  const device = thermostat({ id, name, temperature: 72 });
  const outside = feature("sensor", { sensor_type: "Outdoor Temperature", value: 48, unit: "°" });
  // Changes `device` instead of a copy, since the settings of the thermostat refer to this object.
  return Object.assign(device, {
    features: [...device.features.filter((each) => !each.name.startsWith("vantor")), outside],
    settings: device.settings?.filter(({ type }) => type !== "vantor_timed_override"),
    schedule: homeWeek(),
  });
}
