/** Forms of devices: the action of a controller's button, the zones of a sprinkler, the automation of a device. */
import { findDevice } from "../account";
import { defineArea } from "../area";
import { describeButtons } from "../devices/controllers";
import { findFeature } from "../devices/device";
import { water, ZONES } from "../devices/sprinklers";
import type { Links } from "../links";
import { offerForm } from "../offer_form";
import { Refusal } from "../reply";
import { type Call, on } from "../router";

defineArea({
  links: {
    device: (device): Links =>
      findFeature(device, "switch") ? { automate: automateForm({ device: device.id }) } : {},
  },
});

const automateForm = offerForm({
  path: "/mobile/devices/:device/automate",
  commitTo: "PUT /mobile/devices/:device/automate",
  title: "Automate",
  fields: (call) => [
    {
      name: "time",
      label: "Turn on",
      type: "select",
      value: findDevice(call).automatedFor,
      required: true,
      options: ["At sunset", "At sunrise"].map((label) => ({ value: label, label })),
    },
  ],
  commit({ time }, call) {
    findDevice(call).automatedFor = time;
  },
});

on("GET /mobile/devices/:device/buttons", (call) => describeButtons(findDevice(call)));

const buttonOf = (call: Call) => {
  const button = findDevice(call).buttons?.[Number(call.params.button) - 1];
  if (!button) throw new Refusal(404, "This button is no longer there.");
  return button;
};

offerForm({
  path: "/mobile/devices/:device/buttons/:button",
  commitTo: "PUT /mobile/devices/:device/buttons/:button",
  title: "Assign an Action",
  fields: (call) => [
    {
      name: "action",
      label: "Action",
      type: "select",
      value: buttonOf(call).action,
      required: true,
      options: ["Turn everything on", "Turn everything off"].map((label) => ({ value: label, label })),
    },
  ],
  commit({ action }, call) {
    buttonOf(call).action = action;
  },
});

offerForm({
  path: "/mobile/devices/:device/zones/:zone",
  commitTo: "POST /mobile/devices/:device/zones/:zone",
  title: "Water Zones",
  fields: () => [{ name: "minutes", label: "Minutes", type: "range", value: 10, min: 0, max: 60 }],
  commit({ minutes }, call) {
    if (!minutes) return { serverErrors: { minutes: ["Choose at least one minute"] } };
    return call.work.start(() => water(findDevice(call), ZONES[Number(call.params.zone)]));
  },
});
