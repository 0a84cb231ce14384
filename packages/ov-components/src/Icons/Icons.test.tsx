import * as catalogue from "ov-components/Icons";
import { type Icon, iconFromAPIName } from "ov-components/Icons";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { expect, test } from "vitest";

const icons = Object.entries(catalogue).filter(([name]) => name.startsWith("Icon")) as [string, Icon][];
const nameOf = (icon?: Icon) => icons.find(([, candidate]) => candidate === icon)?.[0];

/** All icon names that the server uses. */
const SERVER_NAMES = `
  settings plus-sign calendar calendar_empty clock sun moon new_device create_group zwave bridge
  automation mode remove music question window_blind_open window_blind_mostly_open
  window_blind_half_open window_blind_mostly_closed window_blind_closed window_shade_open
  window_shade_mostly_open window_shade_half_open window_shade_mostly_closed window_shade_closed
  window_shade_bottomup_open window_shade_bottomup_mostly_open window_shade_bottomup_half_open
  window_shade_bottomup_mostly_closed window_shade_bottomup_closed speaker speaker_play speaker_pause
  speaker_volume speaker_play_favorite speaker_play_url speaker_next speaker_previous lock_locked
  lock_unknown lock_unlocked caution mouse_trap_armed mouse_trap_disarmed mouse_trap_tripped
  sensor_generic_tripped sensor_generic_idle sensor_glass_tripped sensor_glass_idle sensor_door_tripped
  sensor_door_idle sensor_window_tripped sensor_window_idle sensor_water_tripped sensor_water_idle
  sensor_motion_tripped sensor_motion_idle sliding-door-unknown sliding-door-open sliding-door-closed
  sliding-door-closed-locked sliding-door-closed-unlocked hinged-door-unknown hinged-door-open
  hinged-door-closed hinged-door-closed-locked hinged-door-closed-unlocked double-hung-window-unknown
  double-hung-window-open double-hung-window-closed double-hung-window-closed-locked
  double-hung-window-closed-unlocked casement-window-unknown casement-window-open casement-window-closed
  casement-window-closed-locked casement-window-closed-unlocked smoke_detector_tripped
  smoke_detector_idle thermostat climate heating cooling humidity temperature above_value below_value
  dimmer_0 dimmer_30 dimmer_70 dimmer_100 remote switch_on switch_off siren_on siren_off
  doorbell_triggered doorbell_waiting valve_open valve_closed barrier_open barrier_closed
  barrier_partially_open nest_structure_home nest_structure_away nest_structure_unknown camera
  camera_disconnected zid_connected zid_disconnected message insynctive battery_full battery_mostly_full
  battery_mostly_empty battery_empty ceiling_fan_on ceiling_fan_off thermostat_fan_on thermostat_fan_off
  home_controller energy_meter sprinkler_on sprinkler_off samsung_vacuum samsung_vacuum_charging
  samsung_vacuum_offline samsung_washer samsung_washer_offline samsung_dryer samsung_dryer_offline
  at_home shield heart star key smile user globe plane dials rewind bell gears home away sleep
  alarm-clock smiley network picture
`;

test("there is an icon for every name that the server uses", () => {
  const names = SERVER_NAMES.trim().split(/\s+/);
  expect(names.filter((name) => !nameOf(iconFromAPIName(name)))).toEqual([]);
});

test.each([
  ["lock_locked", "IconLocked"],
  ["LOCK_LOCKED", undefined],
  ["lock_locked ", undefined],
  ["hinged-door-open", "IconHingedDoorOpen"],
  ["hinged_door_open", undefined],
  ["window_shade_bottomup_open", "IconShadesOpen"],
  ["zid_disconnected", "IconSensorGenericActive"],
  ["battery_mostly_empty", "IconBatteryLow"],
  ["constructor", undefined],
  ["", undefined],
])("the server's name %j stands for %s", (name, icon) => {
  expect(nameOf(iconFromAPIName(name))).toBe(icon);
});

test("no icon is empty, and no two icons look the same, except for three known pairs", async () => {
  const pictures = await drawPictures();
  expect(pictures.filter(({ ink }) => !ink.some(Boolean)).map(({ name }) => name)).toEqual([]);

  const alike = pictures.flatMap((picture, index) =>
    pictures
      .slice(index + 1)
      .filter((other) => difference(picture.ink, other.ink) < 0.03)
      .map((other) => `${picture.name} and ${other.name}`),
  );
  expect(alike).toEqual([
    "IconBlindsOpen and IconShadesOpen",
    "IconFanMoving and IconFanOn",
    "IconWaterDrop and IconWaterSensor",
  ]);
});

test("the icon of a running fan spins", () => {
  const element = document.body.appendChild(document.createElement("div"));
  const root = createRoot(element);
  flushSync(() => root.render(<catalogue.IconFanMoving />));
  expect(element.querySelector("g")?.getAnimations()).toHaveLength(1);
  root.unmount();
  element.remove();
});

const SIDE = 48;

async function drawPictures() {
  const element = document.createElement("div");
  const root = createRoot(element);
  flushSync(() => root.render(icons.map(([name, Icon]) => <Icon key={name} size={SIDE} />)));
  const canvas = new OffscreenCanvas(SIDE, SIDE);
  const context = canvas.getContext("2d", { willReadFrequently: true }) as OffscreenCanvasRenderingContext2D;

  const pictures: { name: string; ink: Uint8ClampedArray }[] = [];
  for (const [index, svg] of [...element.children].entries()) {
    const image = new Image();
    image.src = `data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(svg))}`;
    await image.decode();
    context.clearRect(0, 0, SIDE, SIDE);
    context.drawImage(image, 0, 0);
    const { data } = context.getImageData(0, 0, SIDE, SIDE);
    pictures.push({ name: icons[index][0], ink: data.filter((_, position) => position % 4 === 3) });
  }
  root.unmount();
  return pictures;
}

/** How much two pictures differ: the share of drawn pixels that only one of them has. */
function difference(a: Uint8ClampedArray, b: Uint8ClampedArray): number {
  let apart = 0;
  let ink = 0;
  for (let position = 0; position < a.length; position++) {
    apart += Math.abs(a[position] - b[position]);
    ink += Math.max(a[position], b[position]);
  }
  return apart / ink;
}
