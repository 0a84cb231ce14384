/** Garden sprinklers with their zones. */
import { accepts, createDevice, type Device, feature, sets } from "./device";

export function sprinkler(id: number): Device {
  const state = { standby_mode: false };
  const watering = feature("sprinkler", state, {
    standby_mode: sets(({ value }) => ({ standby_mode: value })),
    stop_water: accepts({}),
    water_zones: accepts({ fields: [] }),
  });
  return {
    ...createDevice(id, "Garden Sprinkler", "sprinkler", "sprinkler_off", [watering]),
    details: state,
  };
}
