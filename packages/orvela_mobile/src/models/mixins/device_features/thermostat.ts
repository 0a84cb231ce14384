import { omitBy } from "es-toolkit";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { icon, number, text } from "orvela_mobile/models/fields";
import type { SetpointLimits } from "ov-components/Thermostat/setpoints";
import { type DeviceWith, defineFeature } from "./defineFeature";

/** The setpoints to change. A missing setpoint keeps its value. */
export interface Setpoints {
  heat?: number | null;
  cool?: number | null;
}

/** The lowest and highest setpoints in °F and °C, for thermostats whose record contains no limits. */
const LIMITS = {
  f: { heatMin: 55, heatMax: 90, coolMin: 60, coolMax: 99 },
  c: { heatMin: 13, heatMax: 32, coolMin: 16, coolMax: 37 },
};

export const Thermostat = defineFeature("thermostat", {
  fields: {
    temperature: number,
    status: text,
    status_icon: icon,
    setpoint_delta: number,
    setpoint_increment: number,
    /** The heat setpoint. Missing while the thermostat is in a mode in which it doesn't heat. */
    setpoint_heat: number,
    setpoint_cool: number,
    setpoint_heat_min: number,
    setpoint_heat_max: number,
    setpoint_cool_min: number,
    setpoint_cool_max: number,
  },
  attributes(record) {
    const scale = record.setpoint_increment === 0.5 ? "c" : "f";
    const limits = LIMITS[scale];
    return {
      temperature: record.temperature,
      status: record.status,
      status_icon: record.status_icon,
      temperature_scale: scale as "c" | "f",
      setpoint_heat: record.setpoint_heat,
      setpoint_cool: record.setpoint_cool,
      setpoint_delta: record.setpoint_delta,
      setpoint_increment: record.setpoint_increment,
      setpoint_heat_min: record.setpoint_heat_min || limits.heatMin,
      setpoint_heat_max: record.setpoint_heat_max || limits.heatMax,
      setpoint_cool_min: record.setpoint_cool_min || limits.coolMin,
      setpoint_cool_max: record.setpoint_cool_max || limits.coolMax,
    };
  },

  operations: (device, feature) => ({
    /** Changes the setpoints. The new values are shown before the server has answered. */
    async setSetpoints(requested: Setpoints) {
      const given = {
        ...(requested.heat && { setpoint_heat: requested.heat }),
        ...(requested.cool && { setpoint_cool: requested.cool }),
      };
      if (Object.keys(given).length === 0) {
        throw new Error(
          "Attempted to set setpoints, but neither a heat setpoint nor a cool setpoint was provided",
        );
      }
      const action = ["set_setpoints", "set_heat_setpoint", "set_cool_setpoint"].find((name) =>
        feature.hasAction(name),
      );
      if (!action) {
        throw new Error("Cannot set setpoints on a thermostat with neither a heat action nor a cool action");
      }

      const earlier = { heat: device.get("setpoint_heat"), cool: device.get("setpoint_cool") };
      const options = { updateModelWithResponse: false };
      const shown = omitBy(given, (_, name) => device.get(name) === undefined);
      const result = await feature.performLatest(action, requested, shown, options);

      const unit = device.get("setpoint_increment") === 0.5 ? "C" : "F";
      if (requested.heat && requested.heat !== earlier.heat) {
        Dispatch("DEMO_MODE_EVENT", device, `Heat setpoint set to ${requested.heat}°${unit}`);
      }
      if (requested.cool && requested.cool !== earlier.cool) {
        Dispatch("DEMO_MODE_EVENT", device, `Cool setpoint set to ${requested.cool}°${unit}`);
      }
      return result;
    },
  }),
});

/** Returns the lowest and highest setpoints of a thermostat, as props for the controls that change setpoints. */
export const getSetpointLimits = (device: DeviceWith<typeof Thermostat>) =>
  ({
    setpointHeatMin: device.get("setpoint_heat_min"),
    setpointHeatMax: device.get("setpoint_heat_max"),
    setpointCoolMin: device.get("setpoint_cool_min"),
    setpointCoolMax: device.get("setpoint_cool_max"),
  }) satisfies SetpointLimits;
