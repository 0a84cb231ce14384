import { Store } from "orvela_mobile/flux_like/store";
import type { Device } from "orvela_mobile/models/device";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { expect, test } from "vitest";
import * as Features from "./index";

const run = prepareSignedInRun();

/** Loads the devices of all buildings, including members of groups. */
async function loadDevices(): Promise<Device[]> {
  const locations = [...(Store.session?.get("locations") ?? [])];
  await Promise.all(locations.map((location) => location.fetch()));
  await Promise.all(locations.map((location) => location.whenListsApplied()));
  const devices = locations.flatMap((location) => [...location.get("devices")]);
  return devices.flatMap((device) => [
    device,
    ...(device.hasFeature(Features.Group) ? device.getGroupMembers() : []),
  ]);
}

test("the devices of the local server have the attributes from their records", async () => {
  const devices = await loadDevices();
  const described = Object.fromEntries(devices.map((device) => [device.get("name"), device.attributes]));
  expect(described).toMatchObject({
    "Front Door": {
      isLocked: true,
      isUnlocked: false,
      battery_label: "88%",
      battery_icon: "battery_full",
      connection_strength: 90,
      is_connected: true,
    },
    "Delivery Gate": { isActivatable: true },
    "Lobby Lights": { dimmer_level: 60, status: "Level: 60%", color: { warm: 120 } },
    "Store Sign": { status: "on" },
    "Ceiling Fan": { fan_speed: 33, fan_speed_increment: 33, status: "Low" },
    "Loading Dock": { status: "closed" },
    "Main Water Valve": { status: "open" },
    "Window Shades": { percent_open: 40 },
    "Door Camera": { connected: true, status: "Connected", quality: "sd", aspectRatio: 4 / 3 },
    "Lobby Speaker": {
      is_playing: false,
      volume: 30,
      status: "Paused",
      favorites: ["Morning", "Quiet Evening"],
    },
    "Courtyard Camera": { status: "Connected", streamWebUrl: "https://partner.example/streams/1" },
    Scenes: { actions: { good_night: { button_text: "Night" } } },
    "Solar Roof": { is_setup: true, energy_production_today: 21, dollars_saved_lifetime: 2010 },
    "Heat Pump": { compressor_speed: 0.6 },
    "Sales Floor": {
      temperature: 73,
      temperature_scale: "f",
      status: "System Idle",
      setpoint_heat: 70,
      setpoint_cool_max: 99,
      thermostatMode: { value: "AUTO", displayValue: "Auto" },
      thermostatFanMode: { value: "auto" },
      vantorOccupancyMode: { value: "occupied" },
      scheduling_enabled: true,
      occupancy_setpoints: { preset_heat1: 70 },
      pin_access: { pin_passcode: "8306" },
      access_level: { access_level_type: "NONE" },
    },
    "Cold Storage": {
      setpoint_heat: undefined,
      setpoint_cool: 62,
      generic_input_sensors: [{ label: "Freezer" }],
    },
  });
  expect(run.toasts).toEqual([]);

  const missing = Object.values(Features).filter(
    (feature) => !devices.some((each) => each.hasFeature(feature)),
  );
  expect(missing).toEqual([]);
});
