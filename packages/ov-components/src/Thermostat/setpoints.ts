/** A thermostat that only heats or only cools has one of them. Zero stands for none as well. */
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

/** For setpoints and their limits alike. */
export function isSet(value: number | null | undefined): value is number {
  return Boolean(value);
}

/** One of the two setpoints with its own limits. */
export function pickSetpoint(kind: SetpointKind, pair: SetpointPair, limits: SetpointLimits) {
  return kind === "heat"
    ? { value: pair.setpointHeat, min: limits.setpointHeatMin, max: limits.setpointHeatMax }
    : { value: pair.setpointCool, min: limits.setpointCoolMin, max: limits.setpointCoolMax };
}
