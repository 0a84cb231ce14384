/** One device for each further feature that the app knows. */
import { type Action, accepts, type Device, type Feature, type Fields, feature, sets } from "./feature";

const device = (
  id: number,
  name: string,
  type: string,
  icon: unknown,
  features: Feature[],
  fields?: Fields,
): Device => ({
  id,
  name,
  type,
  icon: typeof icon === "string" ? { name: icon, modifiers: [] } : icon,
  features,
  fields,
});

const switchesStatus = (one: string, other: string): Action => ({
  run: ({ fields }) => {
    fields.status = fields.status === one ? other : one;
  },
});

const connection = () =>
  feature("connection", { signal_strength: 90, connection_protocol: "Z-Wave", is_connected: true });

const battery = (level: number) =>
  feature("battery", {
    label: `${level}% remaining`,
    updated_at: "2026-12-31T10:00:00Z",
    icon: { name: "battery_full", modifiers: [] },
  });

export const frontDoor = (id: number) =>
  device(id, "Front Door", "lock", "lock_locked", [
    feature("lock_lock", { is_locked: true }, { lock: { run: ({ device }) => lock(device, true) } }),
    feature("unlock_lock", { is_unlocked: false }, { unlock: { run: ({ device }) => lock(device, false) } }),
    feature(
      "access_code",
      { has_temporary: false, code_length: 4 },
      { set_temporary: sets({ has_temporary: true }), remove_temporary: sets({ has_temporary: false }) },
      (at) => ({ resource: { href: at(`devices/${id}/user_codes`) } }),
    ),
    battery(88),
    connection(),
  ]);

function lock(device: Device, isLocked: boolean): void {
  for (const { name, fields } of device.features) {
    if (name === "lock_lock") fields.is_locked = isLocked;
    if (name === "unlock_lock") fields.is_unlocked = !isLocked;
  }
  device.icon = { name: isLocked ? "lock_locked" : "lock_unlocked", modifiers: [] };
}

export const deliveryGate = (id: number) =>
  device(id, "Delivery Gate", "lock", "lock_locked", [
    feature("activate_lock", { is_activatable: true }, { activate: accepts() }),
  ]);

export const lobbyLight = (id: number) =>
  device(id, "Lobby Lights", "dimmer", "dimmer_70", [
    feature("dimmer", { level: 60 }, { set_level: sets(({ value }) => ({ level: value })) }),
    feature(
      "colored",
      { colors: { warm: 120, cool: 40, red: 0, green: 0, blue: 0 } },
      { set_color: sets((colors) => ({ colors })) },
    ),
  ]);

export const signSwitch = (id: number) =>
  device(id, "Store Sign", "switch", "switch_on", [
    feature(
      "switch",
      { status: "on" },
      {
        on: sets({ status: "on" }),
        off: sets({ status: "off" }),
        toggle: switchesStatus("on", "off"),
      },
    ),
  ]);

export const ceilingFan = (id: number) =>
  device(id, "Ceiling Fan", "fan", "ceiling_fan_on", [
    feature(
      "fan",
      { speed: 33, speed_increment: 33, status: "Low" },
      {
        set_speed: sets(({ level }) => ({
          status: level,
          speed: ({ Off: 0, Low: 33, Medium: 66, High: 99 } as Record<string, number>)[level],
        })),
      },
    ),
  ]);

export const loadingDock = (id: number) =>
  device(id, "Loading Dock", "barrier", "barrier_closed", [
    feature("barrier", { status: "closed" }, { operate: switchesStatus("open", "closed") }),
  ]);

export const waterValve = (id: number) =>
  device(id, "Main Water Valve", "valve", "valve_open", [
    feature("valve", { status: "open" }, { operate: switchesStatus("open", "closed") }),
  ]);

export const alarm = (id: number) =>
  device(id, "Stock Room Alarm", "alarm", "siren_off", [
    feature("alarm", { status: "off" }, { toggle: switchesStatus("on", "off") }),
  ]);

export const shade = (id: number) =>
  device(id, "Window Shades", "window_shade", "window_shade_open", [
    feature(
      "window_shade_set_percent_open",
      { percent_open: 40 },
      {
        set_percent_open: sets(({ percent_open }) => ({ percent_open })),
      },
    ),
    feature("window_shade_open_close_stop", {}, { open: accepts(), close: accepts(), stop: accepts() }),
  ]);

export const doorCamera = (id: number) =>
  device(id, "Door Camera", "camera", "camera", [
    feature("camera", { connected: true, quality: "sd", aspect_ratio: 4 / 3 }),
    feature("pan_tilt", {}, { left: accepts({}), right: accepts({}), up: accepts({}), down: accepts({}) }),
  ]);

export const speaker = (id: number) =>
  device(id, "Lobby Speaker", "speaker", "speaker", [
    feature(
      "speaker",
      { is_playing: false, volume: 30, status: "Paused", favorites: ["Morning", "Quiet Evening"] },
      {
        play: sets({ is_playing: true, status: "Playing" }),
        pause: sets({ is_playing: false, status: "Paused" }),
        seek_previous: accepts(),
        seek_next: accepts(),
        set_volume: sets(({ volume }) => ({ volume })),
        play_favorite: sets(({ title }) => ({ is_playing: true, status: title })),
      },
    ),
  ]);

export function sprinkler(id: number): Device {
  const state = { standby_mode: false };
  const watering = feature("sprinkler", state, {
    standby_mode: sets(({ value }) => ({ standby_mode: value })),
    stop_water: accepts({}),
    water_zones: accepts({ fields: [] }),
  });
  return { ...device(id, "Garden Sprinkler", "sprinkler", "sprinkler_off", [watering]), details: state };
}

export const motionSensor = (id: number) =>
  device(id, "Hallway Sensor", "sensor", "sensor_motion_idle", [
    feature("sensor", { sensor_type: "Temperature", value: 71, unit: "°" }),
    battery(42),
  ]);

export const outsideServices = (id: number) =>
  device(id, "Outside Services", "service", "home", [
    feature("streamable", { connected: true, value: false }, { set_value: sets(({ value }) => ({ value })) }),
    feature("occupancy", { value: "home" }, { set_value: sets(({ value }) => ({ value })) }),
    feature("senvaro", {}, { form: accepts({ fields: [] }, { method: "GET" }) }, (at) => ({
      href: at(`devices/${id}/senvaro/form`),
    })),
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

export const solarRoof = (id: number) =>
  device(id, "Solar Roof", "solar", "sun", [
    feature("solar_panel", {
      is_setup: true,
      energy_production_current: 4.2,
      energy_production_today: 21,
      energy_production_month: 540,
      energy_production_lifetime: 15300,
      dollars_saved_today: 3,
      dollars_saved_month: 71,
      dollars_saved_lifetime: 2010,
      history_chart: { title: { text: "" }, series: [{ name: "Energy", data: [12, 18, 21, 20] }] },
    }),
  ]);

const lastUpdate = { get_last_update_time: accepts({ last_update_time: "2027-01-01T00:00:00Z" }) };

export const wifiDevices = (id: number) => [
  device(id, "Workshop Thermostat", "device", "thermostat", [
    feature("kv508_wifi_configuration", {}, lastUpdate),
  ]),
  device(id + 1, "Heat Pump", "device", "thermostat", [
    feature("zephlin_wifi_configuration", {}, lastUpdate),
    feature("thermostat_compressor_speed", { compressor_speed: 0.6 }),
  ]),
];
