/**
 * The heat and cool setpoints. A thermostat that only heats or only cools has just one of them. A value of 0 also
 * means that there is no setpoint.
 */
export interface SetpointPair {
  setpointHeat?: number | null;
  setpointCool?: number | null;
}

export interface SetpointLimits {
  setpointHeatMin?: number;
  setpointHeatMax?: number;
  setpointCoolMin?: number;
  setpointCoolMax?: number;
}

export type SetpointKind = "heat" | "cool";

/** Whether a setpoint or one of its limits has a value. */
export function isSet(value: number | null | undefined): value is number {
  return Boolean(value);
}

/** Returns the heat or the cool setpoint with its limits. */
export function pickSetpoint(kind: SetpointKind, pair: SetpointPair, limits: SetpointLimits) {
  return kind === "heat"
    ? { value: pair.setpointHeat, min: limits.setpointHeatMin, max: limits.setpointHeatMax }
    : { value: pair.setpointCool, min: limits.setpointCoolMin, max: limits.setpointCoolMax };
}
