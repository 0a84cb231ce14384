import { icon, outline, roundOutline } from "./icon";
import { band, box, circle } from "./pen";
import { DROP, DROP_HIGHLIGHT, rays } from "./shapes";

const MOTION_SENSOR = `${box(16, 4, 22, 46, 3)}M20 4V9a7 7 0 0 0 14 0V4${box(21, 29, 12, 14, 1)}M30 33V39`;

export const IconSensorMotionIdle = icon("IconSensorMotionIdle", () => roundOutline(MOTION_SENSOR));
export const IconSensorActivated = icon("IconSensorActivated", () => roundOutline(MOTION_SENSOR + rays(10)));

const SMOKE_DETECTOR = `${circle(27, 27, 17)}M21 17H33M21 21H33M21 25H33${circle(27, 34, 3)}`;

export const IconSmokeDetector = icon("IconSmokeDetector", () => roundOutline(SMOKE_DETECTOR));
export const IconSmokeDetectorTriggered = icon("IconSmokeDetectorTriggered", () =>
  roundOutline(`${SMOKE_DETECTOR}M7 27H2M12 12L8 8M12 42L8 46M47 27H52M42 12L46 8M42 42L46 46`),
);

const SENSOR = (y: number) => `${box(4, y, 46, 14, 3)}${circle(42, y + 7, 2.5)}`;

export const IconSensorGeneric = icon("IconSensorGeneric", () =>
  outline(`${SENSOR(35)}${circle(27, 17, 12)}M21 17L25.5 21.5L33 13`),
);
export const IconSensorGenericActive = icon("IconSensorGenericActive", () =>
  outline(SENSOR(37) + band("M11 16A22.6 22.6 0 0 1 43 16M18.5 26A12 12 0 0 1 35.5 26", 4), {
    strokeLinecap: "square",
    strokeLinejoin: "round",
  }),
);

export const IconWaterSensor = icon("IconWaterSensor", () =>
  outline(DROP + DROP_HIGHLIGHT, { strokeLinecap: "round", strokeLinejoin: "round" }),
);
