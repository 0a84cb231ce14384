import { Device } from "orvela_mobile/models/device";
import { Thermostat } from "orvela_mobile/models/mixins/device_features";
import { expect, test } from "vitest";
import { getAllowedSetpoints } from "./allowedSetpoints";

/**
 * Creates a thermostat with these values for heating and cooling: setpoints 68 and 76, presets 70 and 75, allowed
 * ranges 55 to 90 and 60 to 99.
 */
function makeThermostat(occupancy_mode: string | undefined, occupancy_setpoints?: object) {
  const presets = { preset_heat1: 70, preset_cool1: 75, setpoint_limit_enabled: true, setpoint_limit: 2 };
  const features = [
    { name: "thermostat", setpoint_heat: 68, setpoint_cool: 76, actions: {} },
    {
      name: "vantor",
      occupancy_mode,
      occupancy_setpoints: occupancy_setpoints && { ...presets, ...occupancy_setpoints },
      actions: {},
    },
  ];
  const device = new Device({ type: "vvk_thermostat", features }, { parse: true });
  if (!device.hasFeature(Thermostat)) throw new Error("no thermostat");
  return device;
}

test.each([
  ["unoccupied rooms keep their setpoints", "Unoccupied", {}, [68, 68], [76, 76]],
  ["occupied rooms stay near the presets", "OCCUPIED", {}, [68, 72], [73, 77]],
  ["but within what the thermostat takes", "occupied", { preset_heat1: 56 }, [55, 58], [73, 77]],
  ["also from a preset beyond that", "occupied", { preset_heat1: 95 }, [88, 90], [73, 77]],
  ["half degrees count", "occupied", { setpoint_limit: 1.5 }, [68.5, 71.5], [73.5, 76.5]],
  ["a limit that is switched off", "occupied", { setpoint_limit_enabled: false }, [55, 90], [60, 99]],
  ["a limit without a number", "occupied", { setpoint_limit: undefined }, [55, 90], [60, 99]],
  ["no presets", "occupied", undefined, [55, 90], [60, 99]],
  ["no occupancy mode", undefined, {}, [55, 90], [60, 99]],
])("%s", (_behaviour, mode, setpoints, heat, cool) => {
  const allowed = getAllowedSetpoints(makeThermostat(mode, setpoints));
  expect([allowed.setpointHeatMin, allowed.setpointHeatMax]).toEqual(heat);
  expect([allowed.setpointCoolMin, allowed.setpointCoolMax]).toEqual(cool);
  expect(allowed.occupancyMode).toBe(mode?.toLowerCase());
});
