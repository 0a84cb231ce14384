/** Devices: their records, their names, and whatever their features can do. */
import { find, findBuilding, findDevice, listDevices } from "../account";
import { defineArea, linksOf } from "../area";
import { type Action, type Device, type Feature, findFeature, show } from "../devices/device";
import { visibleClimate } from "../devices/thermostat";
import { collectionLink } from "../links";
import { offerForm } from "../offer_form";
import { Refusal } from "../reply";
import { type Call, on } from "../router";

defineArea({
  links: {
    building: ({ id, devices }) => ({
      child: collectionLink("device", `/mobile/houses/${id}/devices`, devices.map(describeDevice), {
        template: { href: `/mobile/houses/${id}/devices/new` },
      }),
    }),
    device: ({ id, members, details }) => ({
      ...(!members && { edit: editForm({ device: id }) }),
      ...(details && { details: { href: `/mobile/devices/${id}/details` } }),
    }),
  },
});

const deviceOf = ({ account, params }: Call) => findDevice(account, Number(params.device));

export function describeDevice(device: Device): Record<string, unknown> {
  const { id, name, type, icon, fields, settings = [] } = device;
  const href = `/mobile/devices/${id}`;
  return {
    id,
    name,
    type,
    icon,
    ...fields,
    features: device.features.map((feature) => describeFeature(device, feature)),
    settings: settings.map(({ type, title, labels, values, value }) => {
      const options = values.map((value, i) => ({ value, label: labels[i] }));
      const self = { href: `${href}/settings/${type}` };
      return { type, title, labels, values, options, current_value: value, value, _links: { self } };
    }),
    _links: { self: { href }, ...linksOf("device", device) },
  };
}

function describeFeature(device: Device, { name, fields, actions, links }: Feature) {
  const shown = name === "thermostat" ? visibleClimate(device, fields) : fields;
  const actionLinks = Object.entries(actions).map(([action, { method = "POST", link }]: [string, Action]) => [
    action,
    { href: `/mobile/devices/${device.id}/${name}/${action}`, method, ...link },
  ]);
  return { name, ...shown, ...links, actions: Object.fromEntries(actionLinks) };
}

const editForm = offerForm({
  path: "/mobile/devices/:device/edit",
  commitTo: "PUT /mobile/devices/:device/edit",
  title: "Edit Device",
  fields: (call) => [
    { name: "name", label: "Name", type: "text", value: deviceOf(call).name, required: true, maxLength: 40 },
  ],
  commit(values, call) {
    Object.assign(deviceOf(call), values);
  },
});

on("GET /mobile/houses/:building/devices", (call) => ({
  items: findBuilding(call).devices.map(describeDevice),
}));

on("GET /mobile/houses/:building/devices/new", (call) => ({
  _links: { self: { href: call.path }, ...linksOf("newDevice", findBuilding(call)) },
}));

on("GET /mobile/devices/:device", (call) => describeDevice(deviceOf(call)));

on("PUT /mobile/devices/:device", (call) => {
  const renamed = deviceOf(call);
  if (!call.body.name) throw new Refusal(422, "Name is required");
  renamed.name = call.body.name;
  return describeDevice(renamed);
});

on("DELETE /mobile/devices/:device", (call) => {
  const deleted = deviceOf(call);
  // What a group held goes on by itself.
  const without = (devices: Device[]) =>
    devices.flatMap((device) => (device === deleted ? (device.members ?? []) : [device]));
  for (const building of call.account.buildings) building.devices = without(building.devices);
  for (const group of listDevices(call.account)) if (group.members) group.members = without(group.members);
  return {};
});

on("GET /mobile/devices/:device/details", (call) => deviceOf(call).details ?? {});

on("POST /mobile/devices/:device/settings/:type", (call) => {
  const { params, body, work } = call;
  const setting = find(deviceOf(call).settings ?? [], ({ type }) => type === params.type, "setting");
  const value = setting.values.find((each) => String(each) === String(body.value));
  if (value === undefined) throw new Refusal(422, `${setting.title} can't be ${body.value}.`);
  return work.start(() => {
    setting.value = value;
  });
});

on("GET POST PUT /mobile/devices/:device/:feature/:action", (call) => {
  const { account, params, body, work } = call;
  const device = deviceOf(call);
  const feature = findFeature(device, params.feature);
  const action = feature?.actions[params.action];
  if (!feature || !action) throw new Refusal(404, `${device.name} can't do that.`);
  const devices = (identifiers: unknown) =>
    listDevices(account).filter((each) => {
      const identifier = findFeature(each, "vantor")?.fields.device_identifier;
      return Array.isArray(identifiers) && identifiers.includes(identifier);
    });
  const run = () => {
    if (action.method !== "GET") reach(device);
    return action.run({ device, fields: feature.fields, body, devices, account }) ?? describeDevice(device);
  };
  return action.isLong ? work.start(run) : run();
});

function reach(device: Device): void {
  if (findFeature(device, "connection")?.fields.is_connected !== false) return;
  throw new Refusal(422, `${device.name}: device did not respond.`);
}

/** Devices without features have commands below their own address. */
on("POST /mobile/devices/:device/:command", (call) => {
  const device = deviceOf(call);
  if (device.type !== "switch") throw new Refusal(404, `${device.name} can't do that.`);
  reach(device);
  const isOn = call.params.command === "on";
  device.fields = { value: isOn ? 99 : 0 };
  show(device, isOn ? "switch_on" : "switch_off");
  return describeDevice(device);
});
