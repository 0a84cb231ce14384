import { Icons } from "orvela_mobile/icons";
import * as catalogue from "ov-components/Icons";
import type { ReactElement } from "react";
import { expect, test } from "vitest";

const nameOf = (icon?: ReactElement) =>
  Object.entries(catalogue).find(([, component]) => component === icon?.type)?.[0];

test.each([
  ["Low battery", "IconBatteryFull"],
  ["Battery Level: 25%", "IconBatteryLow"],
  ["Front door unlocked by Ann", "IconUnlocked"],
  ["Front door locked by Ann", "IconLocked"],
  ["Alarm activated", "IconLocked"],
  ["Watering by Rachio", "IconWaterDrop"],
  ["Rachio is watering", "IconRachioLogo"],
  ["Stopped manual schedule of Rachio", "IconWaterDropOff"],
  ["Sprinkler: water on", "IconWarning"],
  ["No smoke detected", "IconSmokeDetectorTriggered"],
  ["No motion detected", "IconCheck"],
  ["Motion in the hall", "IconWarning"],
  ["Ann changed the house to away mode", "IconEqualizer"],
  ["Volume set to 30%", "IconVolumeLow"],
  ["Blinds set to 30% open", "IconBlindsMostlyClosed"],
  ["Blinds set to 30% closed", "IconBlindsMostlyOpen"],
  ["Lamp set to 0%", "IconLightbulb0"],
  ["Lamp set to 30%", "IconLightbulb100"],
  ["/editcontact/", "IconPencil"],
  ["Ann came home", "IconCheck"],
  [undefined, undefined],
])("the event %j has the icon %s", (description, icon) => {
  expect(nameOf(Icons.getEventDescriptionIcon(description))).toBe(icon);
});

test.each([
  [
    "battery",
    Icons.getBatteryLevelIcon,
    [76, 75, 31, 30, 2, 1, undefined],
    "Full MostlyFull MostlyFull Low Low Empty Empty",
  ],
  [
    "blinds",
    Icons.getWindowCoveringLevelIcon,
    [97, 96, 67, 66, 34, 33, 4, 3],
    "Closed MostlyClosed MostlyClosed HalfOpen HalfOpen MostlyOpen MostlyOpen Open",
  ],
  ["volume", Icons.getVolumeIcon, [76, 75, 31, 30, 1, 0], "High Medium Medium Low Low Mute"],
  ["light", Icons.getLightLevelIcon, [0, 1, undefined], "0 100 100"],
])("the icon for the %s level changes at the limits", (_device, getIcon, levels, steps) => {
  const names = levels.map((level) =>
    nameOf(getIcon(level))?.replace(/^Icon(Battery|Blinds|Volume|Lightbulb)/, ""),
  );
  expect(names.join(" ")).toBe(steps);
});

test("`getString` returns the first known icon with its modifiers", () => {
  const lock = { name: "lock_locked", modifiers: ["alert", "insecure"] };
  expect(Icons.getString(["unheard_of", lock, "caution"])).toBe("lock_locked alert insecure");
  expect(Icons.getIconModifiers(["unheard_of", lock])).toEqual(["alert", "insecure"]);
  expect([Icons.getString("caution"), Icons.getString("unheard_of"), Icons.getString(undefined)]).toEqual([
    "caution",
    "",
    "",
  ]);
});
