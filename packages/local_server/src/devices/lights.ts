/** What is switched on and off: lights, a sign, a fan. */
import { createDevice, type Device, feature, sets } from "./device";

export const lobbyLight = (id: number) =>
  createDevice(id, "Lobby Lights", "dimmer", "dimmer_70", [
    feature("dimmer", { level: 60 }, { set_level: sets(({ value }) => ({ level: value })) }),
    feature(
      "colored",
      { colors: { warm: 120, cool: 40, red: 0, green: 0, blue: 0 } },
      { set_color: sets((colors) => ({ colors })) },
    ),
  ]);

export const signSwitch = (id: number) =>
  createDevice(id, "Store Sign", "switch", "switch_on", [
    feature(
      "switch",
      { status: "on" },
      {
        on: { run: ({ device }) => turnSign(device, "on") },
        off: { run: ({ device }) => turnSign(device, "off") },
        toggle: { run: ({ device, fields }) => turnSign(device, fields.status === "on" ? "off" : "on") },
      },
    ),
  ]);

function turnSign(device: Device, status: "on" | "off"): void {
  device.features[0].fields.status = status;
  device.icon = { name: `switch_${status}`, modifiers: [] };
}

export const ceilingFan = (id: number) =>
  createDevice(id, "Ceiling Fan", "fan", "ceiling_fan_on", [
    feature(
      "fan",
      { speed: 33, speed_increment: 33, status: "Low" },
      {
        set_speed: sets(({ level }) => ({
          status: level,
          speed: ({ Off: 0, Low: 33, Medium: 66, High: 99 } as Record<string, number>)[level],
        })),
      },
    ),
  ]);
