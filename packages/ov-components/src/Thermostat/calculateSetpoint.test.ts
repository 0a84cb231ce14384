import { expect, test } from "vitest";
import { type SetpointProps, updateCoolSetpoint, updateHeatSetpoint } from "./calculateSetpoint";

const limits = {
  setpointHeatMin: 55,
  setpointHeatMax: 90,
  setpointCoolMin: 60,
  setpointCoolMax: 99,
  setpointDelta: 3,
};
const pair = (setpointHeat: number, setpointCool: number, other = {}): SetpointProps => ({
  ...limits,
  setpointHeat,
  setpointCool,
  ...other,
});

test.each<[string, SetpointProps, number, object]>([
  ["a small step leaves cool alone", pair(70, 75), 72, { setpointHeat: 72 }],
  ["raising heat pushes cool up", pair(70, 75), 73, { setpointHeat: 73, setpointCool: 76 }],
  ["heat stops at its maximum", pair(90, 95), 91, { setpointHeat: 90 }],
  [
    "cool stops at its maximum, and heat gets the requested value",
    pair(80, 84, { setpointCoolMax: 84 }),
    83,
    { setpointHeat: 83, setpointCool: 84 },
  ],
  ["a thermostat that only heats gets no cool setpoint", pair(70, 0), 95, { setpointHeat: 90 }],
  ["without a heat setpoint cool isn't pushed", pair(0, 75), 80, { setpointHeat: 80 }],
  ["without a maximum, heat isn't limited", pair(70, 0, { setpointHeatMax: 0 }), 120, { setpointHeat: 120 }],
  [
    "if the minimum is above the maximum, the minimum counts",
    pair(70, 0, { setpointHeatMin: 80, setpointHeatMax: 70 }),
    75,
    { setpointHeat: 80 },
  ],
  ["cool isn't pushed without a delta", pair(70, 71, { setpointDelta: undefined }), 73, { setpointHeat: 73 }],
  [
    "setpoints can have half degrees",
    pair(21.5, 23, { setpointHeatMin: 13, setpointCoolMin: 16, setpointDelta: 2 }),
    22,
    { setpointHeat: 22, setpointCool: 24 },
  ],
])("heat: %s", (_behaviour, info, target, expected) => {
  expect(updateHeatSetpoint(info, target)).toEqual(expected);
});

test.each<[string, SetpointProps, number, object]>([
  ["a small step leaves heat alone", pair(70, 75), 73, { setpointCool: 73 }],
  ["lowering cool pushes heat down", pair(70, 73), 72, { setpointCool: 72, setpointHeat: 69 }],
  ["cool stops at its minimum", pair(55, 61), 57, { setpointCool: 60 }],
  [
    "heat is pushed down no further than its minimum",
    pair(59, 62, { setpointHeatMin: 58 }),
    60,
    { setpointCool: 60, setpointHeat: 58 },
  ],
  ["heat isn't pushed without a delta", pair(70, 71, { setpointDelta: undefined }), 68, { setpointCool: 68 }],
  ["a thermostat that only cools gets no heat setpoint", pair(0, 75), 50, { setpointCool: 60 }],
])("cool: %s", (_behaviour, info, target, expected) => {
  expect(updateCoolSetpoint(info, target)).toEqual(expected);
});
