/** The settings of devices. Each setting has its own path. */
import { find, findDevice, findThermostats } from "../account";
import { type Device, requireConnection, type Setting } from "../devices/device";
import { Refusal } from "../reply";
import { on } from "../router";

export function describeSetting(device: Device, { type, title, options, value }: Setting) {
  return {
    type,
    title,
    labels: options.map(({ label }) => label),
    values: options.map(({ value }) => value),
    options,
    current_value: value,
    _links: { self: { href: `/mobile/devices/${device.id}/settings/${type}` } },
  };
}

/** Changes a setting of the device, or of several thermostats if the body contains their `ids`. */
on("POST /mobile/devices/:device/settings/:type", (call) => {
  const { account, params, body, work } = call;
  const device = findDevice(call);
  return work.start(() => {
    for (const each of body.ids ? findThermostats(account, body.ids) : [device]) {
      change(each, params.type, body.value);
    }
  });
});

function change(device: Device, type: string, text: unknown) {
  const setting = find(device.settings ?? [], (each) => each.type === type, "setting");
  const option = setting.options.find(({ value }) => String(value) === String(text));
  if (!option) throw new Refusal(422, `${setting.title} can't be ${text}.`);
  requireConnection(device);
  setting.value = option.value;
}
