/** Devices that control others: wall controllers and scenes. */
import { type Action, createDevice, type Device, type Fields, feature, show } from "./device";

export interface ControllerButton {
  /** The text that is engraved on the button. It may have several lines. */
  name: string;
  action?: string;
}

const SCHEMA_TYPE = "application/vnd.orvela.schema+json";

export function wallController(id: number): Device {
  const device = createDevice(id, "Wall Controller", "home_controller", "home_controller", []);
  device.buttons = [{ name: "Open\nUp" }, { name: "Close", action: "Turn everything off" }];
  const link: Fields = {
    href: `/mobile/devices/${id}/buttons`,
    type: SCHEMA_TYPE,
    get data() {
      return describeButtons(device);
    },
  };
  device.features.push(feature("button_pad", {}, { assign: { link, run: () => describeButtons(device) } }));
  return device;
}

/** Creates the form in which the user chooses a button. The next form sets the action of this button. */
export function describeButtons({ id, buttons = [] }: Device) {
  const options = buttons.map(({ name, action = "<Please select an action>" }, index) => ({
    value: String(index + 1),
    display_text: name,
    label: action,
  }));
  return {
    title: "Buttons",
    fields: [{ name: "button", label: "Button", type: "select", options }],
    _links: {
      self: { href: `/mobile/devices/${id}/buttons` },
      next: { href: `/mobile/devices/${id}/buttons/{button}`, templated: true },
    },
  };
}

export const scenes = (id: number) =>
  createDevice(
    id,
    "Scenes",
    "scenes",
    "automation",
    [
      feature(
        "action_buttons",
        {},
        {
          good_night: chooses("Night", "moon"),
          away: { link: { button_text: "Away", disabled: true }, run: () => undefined },
        },
      ),
    ],
    { status: "Day" },
  );

const chooses = (button_text: string, icon: string): Action => ({
  link: { button_text, icon },
  run: ({ device }) => show(device, icon, button_text),
});
