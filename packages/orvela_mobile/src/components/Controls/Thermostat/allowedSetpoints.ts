import { Environment } from "orvela_mobile/environment";
import { type Thermostat, Vantor } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { getSetpointLimits } from "orvela_mobile/models/mixins/device_features/thermostat";
import type { SetpointLimits } from "ov-components/Thermostat/setpoints";

interface AllowedSetpoints extends SetpointLimits {
  /** Whether the rooms are "occupied" or "unoccupied". Undefined for residential thermostats. */
  occupancyMode?: string;
}

/**
 * Returns the limits for the setpoints that the user may choose. The setpoints of commercial thermostats can only be
 * changed while the rooms are occupied, and possibly only by a few degrees from the preset.
 */
export function getAllowedSetpoints(device: DeviceWith<typeof Thermostat>): AllowedSetpoints {
  const deviceLimits = getSetpointLimits(device);
  const occupancyMode =
    Environment.isCommercial() && device.hasFeature(Vantor)
      ? device.get("occupancy_mode")?.toLowerCase()
      : undefined;
  if (!occupancyMode || !device.hasFeature(Vantor)) return deviceLimits;

  if (occupancyMode !== "occupied") {
    const heat = device.get("setpoint_heat") ?? undefined;
    const cool = device.get("setpoint_cool") ?? undefined;
    return {
      occupancyMode,
      setpointHeatMin: heat,
      setpointHeatMax: heat,
      setpointCoolMin: cool,
      setpointCoolMax: cool,
    };
  }

  const { setpoint_limit_enabled, setpoint_limit, preset_heat1, preset_cool1 } =
    device.get("occupancy_setpoints") ?? {};
  if (!setpoint_limit_enabled) return { occupancyMode, ...deviceLimits };

  const { setpointHeatMin, setpointHeatMax, setpointCoolMin, setpointCoolMax } = deviceLimits;
  const heat = limitAround(preset_heat1, setpoint_limit, [setpointHeatMin, setpointHeatMax]);
  const cool = limitAround(preset_cool1, setpoint_limit, [setpointCoolMin, setpointCoolMax]);
  return {
    occupancyMode,
    setpointHeatMin: heat[0],
    setpointHeatMax: heat[1],
    setpointCoolMin: cool[0],
    setpointCoolMax: cool[1],
  };
}

type Range = [min: number, max: number];

function limitAround(preset: number | undefined, distance: number | undefined, [min, max]: Range): Range {
  if (!Number.isFinite(preset) || !Number.isFinite(distance)) return [min, max];
  const center = Math.max(min, Math.min(max, preset as number));
  return [Math.max(min, center - (distance as number)), Math.min(max, center + (distance as number))];
}
