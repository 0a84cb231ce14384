/** Devices that are switched on and off: lights, a sign and a fan. */
import { type Action, createDevice, feature, sets, show } from "./device";

export const lobbyLight = (id: number) =>
  createDevice(id, "Lobby Lights", "dimmer", "dimmer_70", [
    feature("dimmer", { level: 60 }, { set_level: { run: setLevel } }),
    feature(
      "colored",
      { colors: { warm: 120, cool: 40, red: 0, green: 0, blue: 0 } },
      { set_color: sets((colors) => ({ colors })) },
    ),
  ]);

const setLevel: Action["run"] = ({ device, fields, body }) => {
  fields.level = body.value;
  show(device, `dimmer_${[100, 70, 30].find((icon) => body.value >= icon) ?? (body.value > 0 ? 30 : 0)}`);
};

export const signSwitch = (id: number) =>
  createDevice(id, "Store Sign", "switch", "switch_on", [
    feature(
      "switch",
      { status: "on" },
      {
        on: turns(() => "on"),
        off: turns(() => "off"),
        toggle: { ...turns((now) => (now === "on" ? "off" : "on")), isToggle: true },
      },
    ),
  ]);

const turns = (choose: (now: unknown) => string): Action => ({
  run: ({ device, fields }) => {
    fields.status = choose(fields.status);
    show(device, `switch_${fields.status}`);
  },
});

/** A light of an old kind, which has no features. */
export const storageLight = (id: number) =>
  createDevice(id, "Storage Light", "switch", "switch_off", [], { value: 0 });

const SPEEDS: Record<string, number> = { Off: 0, Low: 33, Medium: 66, High: 99 };

export const ceilingFan = (id: number) =>
  createDevice(id, "Ceiling Fan", "fan", "ceiling_fan_on", [
    feature(
      "fan",
      { speed: 33, speed_increment: 33, status: "Low" },
      {
        set_speed: {
          run: ({ device, fields, body: { level } }) => {
            Object.assign(fields, { status: level, speed: SPEEDS[level] });
            show(device, level === "Off" ? "ceiling_fan_off" : "ceiling_fan_on");
          },
        },
      },
    ),
  ]);
