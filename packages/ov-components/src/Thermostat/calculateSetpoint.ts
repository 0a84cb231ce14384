import { isSet, type SetpointKind, type SetpointLimits, type SetpointPair } from "./setpoints";

export interface SetpointProps extends SetpointPair, SetpointLimits {
  /**
   * The minimum difference between the cool and the heat setpoint, which prevents heating and cooling at the same
   * time. If undefined, the setpoints don't affect each other.
   */
  setpointDelta?: number;
}

const NO_DELTA = Number.NEGATIVE_INFINITY;

/** Returns the new heat setpoint, and the cool setpoint if it has to change too. */
export function updateHeatSetpoint(info: SetpointProps, targetHeatSetpoint: number): SetpointPair {
  const { setpointHeat: oldHeat, setpointCool, setpointDelta = NO_DELTA } = info;
  const setpointHeat = clampHeat(info, targetHeatSetpoint);
  const isFarEnough = !isSet(oldHeat) || !isSet(setpointCool) || setpointCool - setpointHeat >= setpointDelta;
  return isFarEnough
    ? { setpointHeat }
    : { setpointHeat, setpointCool: clampCool(info, setpointHeat + setpointDelta) };
}

/** Returns the new cool setpoint, and the heat setpoint if it has to change too. */
export function updateCoolSetpoint(info: SetpointProps, targetCoolSetpoint: number): SetpointPair {
  const { setpointHeat, setpointCool: oldCool, setpointDelta = NO_DELTA } = info;
  const setpointCool = clampCool(info, targetCoolSetpoint);
  const isFarEnough = !isSet(setpointHeat) || !isSet(oldCool) || setpointCool - setpointHeat >= setpointDelta;
  return isFarEnough
    ? { setpointCool }
    : { setpointCool, setpointHeat: clampHeat(info, setpointCool - setpointDelta) };
}

/** Returns both setpoints after a change of one of them. */
export function changeSetpoint(kind: SetpointKind, info: SetpointProps, target: number): SetpointPair {
  const { setpointHeat, setpointCool } = info;
  const update = kind === "heat" ? updateHeatSetpoint : updateCoolSetpoint;
  return { setpointHeat, setpointCool, ...update(info, target) };
}

export function stepSetpoint(kind: SetpointKind, info: SetpointProps, step: number): SetpointPair {
  const current = kind === "heat" ? info.setpointHeat : info.setpointCool;
  return changeSetpoint(kind, info, Number(current) + step);
}

const clampHeat = ({ setpointHeatMin, setpointHeatMax }: SetpointLimits, value: number) =>
  clamp(value, setpointHeatMin, setpointHeatMax);

const clampCool = ({ setpointCoolMin, setpointCoolMax }: SetpointLimits, value: number) =>
  clamp(value, setpointCoolMin, setpointCoolMax);

function clamp(value: number, min: number | undefined, max: number | undefined) {
  const lowered = isSet(max) ? Math.min(max, value) : value;
  return isSet(min) ? Math.max(min, lowered) : lowered;
}
