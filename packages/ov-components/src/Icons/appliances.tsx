import { icon, roundOutline } from "./icon";
import { box, circle } from "./pen";

const OFFLINE = "M5 5L49 49";

const CABINET = `${box(9, 4, 36, 46, 2)}M15 11H25`;
const WASHER = CABINET + circle(27, 31, 12);
const DRYER = `${CABINET}M37 24.4A12 12 0 1 0 37 37.6M26 29a4.5 4.5 0 0 1 6 0a4.5 4.5 0 0 0 6 0a4.5 4.5 0 0 1 4 0M26 34a4.5 4.5 0 0 1 6 0a4.5 4.5 0 0 0 6 0a4.5 4.5 0 0 1 4 0`;
const VACUUM = `${circle(27, 25, 21)}M13 9.4L19 18H35L41 9.4${box(24, 35, 6, 6)}M5 41A27 27 0 0 0 14 49M49 41A27 27 0 0 1 40 49`;

export const IconSamsungWasher = icon("IconSamsungWasher", () => roundOutline(WASHER));
export const IconSamsungWasherOffline = icon("IconSamsungWasherOffline", () =>
  roundOutline(WASHER + OFFLINE),
);
export const IconSamsungDryer = icon("IconSamsungDryer", () => roundOutline(DRYER));
export const IconSamsungDryerOffline = icon("IconSamsungDryerOffline", () => roundOutline(DRYER + OFFLINE));
export const IconSamsungVacuum = icon("IconSamsungVacuum", () => roundOutline(VACUUM));
export const IconSamsungVacuumCharging = icon("IconSamsungVacuumCharging", () =>
  roundOutline(`${VACUUM}M28 22L25 27H29L26 32`),
);
export const IconSamsungVacuumOffline = icon("IconSamsungVacuumOffline", () =>
  roundOutline(VACUUM + OFFLINE),
);
