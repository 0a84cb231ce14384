/** Devices of third-party services, and thermostats of which the app only sets up the Wi-Fi. */
import { type Action, createDevice, feature, show } from "./device";
import { unenroll } from "./unenroll";

export const partnerHome = (id: number) =>
  createDevice(
    id,
    "Manager's Apartment",
    "structure",
    "nest_structure_home",
    [feature("occupancy", { value: "home" }, { set_value: { run: setOccupancy } })],
    { status: "home" },
  );

const setOccupancy: Action["run"] = ({ device, fields, body: { value } }) => {
  fields.value = value;
  show(device, `nest_structure_${value}`, value);
};

export function roomSensor(id: number) {
  const href = `/mobile/devices/${id}/senvaro`;
  const form = {
    title: "Room Sensor",
    description: "The sensor is ready to be linked to this device.",
    fields: [],
    _links: { self: { href: `${href}/form` }, commit: { href: `${href}/link_sensor`, method: "POST" } },
  };
  return createDevice(
    id,
    "Meeting Room",
    "room_sensor",
    "sensor_generic_idle",
    [
      feature(
        "senvaro",
        {},
        {
          form: { method: "GET", run: () => form },
          link_sensor: { run: ({ device }) => show(device, "sensor_generic_tripped", "Linked") },
        },
        { href: `${href}/form` },
      ),
    ],
    { status: "Not set up" },
  );
}

/** An action that returns when the service last had contact with the device. On this server, that is always now. */
const lastUpdate: Record<string, Action> = {
  get_last_update_time: { run: () => ({ last_update_time: new Date().toISOString() }) },
};

export const wifiDevices = (id: number) => [
  createDevice(id, "Workshop Thermostat", "device", "thermostat", [
    feature("kv508_wifi_configuration", {}, lastUpdate),
    unenroll(),
  ]),
  createDevice(id + 1, "Heat Pump", "device", "thermostat", [
    feature("zephlin_wifi_configuration", {}, lastUpdate),
    unenroll(),
    feature("thermostat_compressor_speed", { compressor_speed: 0.6 }),
  ]),
];
