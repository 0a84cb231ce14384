/** Things of other makers, and thermostats that only have their Wi-Fi set up. */
import { accepts, createDevice, feature, sets } from "./device";

export const outsideServices = (id: number) =>
  createDevice(id, "Outside Services", "service", "home", [
    feature("streamable", { connected: true, value: false }, { set_value: sets(({ value }) => ({ value })) }),
    feature("occupancy", { value: "home" }, { set_value: sets(({ value }) => ({ value })) }),
    feature(
      "senvaro",
      {},
      { form: accepts({ fields: [] }, { method: "GET" }) },
      {
        href: `/mobile/devices/${id}/senvaro/form`,
      },
    ),
    feature("button_pad", {}, { assign: { link: { data: { fields: [] } }, run: () => ({}) } }),
    feature(
      "action_buttons",
      {},
      {
        all_off: { link: { button_text: "All Off" }, run: () => undefined },
        good_night: { link: { button_text: "Good Night" }, run: () => undefined },
      },
    ),
  ]);

const lastUpdate = { get_last_update_time: accepts({ last_update_time: "2027-01-01T00:00:00Z" }) };

export const wifiDevices = (id: number) => [
  createDevice(id, "Workshop Thermostat", "device", "thermostat", [
    feature("kv508_wifi_configuration", {}, lastUpdate),
  ]),
  createDevice(id + 1, "Heat Pump", "device", "thermostat", [
    feature("zephlin_wifi_configuration", {}, lastUpdate),
    feature("thermostat_compressor_speed", { compressor_speed: 0.6 }),
  ]),
];
