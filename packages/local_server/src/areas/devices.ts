/** The records of devices, and the actions of their features. */
import { findBuilding, findDevice, findThermostats, removeDevice } from "../account";
import { defineArea, linksOf } from "../area";
import { visibleClimate } from "../devices/climate";
import {
  type Action,
  type Device,
  type Feature,
  findFeature,
  requireConnection,
  show,
} from "../devices/device";
import { collectionLink } from "../links";
import { offerForm } from "../offer_form";
import { Refusal } from "../reply";
import { on } from "../router";
import { describeSetting } from "./device_settings";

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
    settings: settings.map((setting) => describeSetting(device, setting)),
    _links: { self: { href }, ...linksOf("device", device) },
  };
}

function describeFeature(device: Device, { name, fields, actions, links }: Feature) {
  const shown = name === "thermostat" ? visibleClimate(device, fields) : fields;
  const actionLinks = Object.entries(actions).map(([action, details]: [string, Action]) => {
    const { method = "POST", isToggle, link } = details;
    const query = isToggle ? `?from=${fields.status}` : "";
    return [action, { href: `/mobile/devices/${device.id}/${name}/${action}${query}`, method, ...link }];
  });
  return { name, ...shown, ...links, actions: Object.fromEntries(actionLinks) };
}

const editForm = offerForm({
  path: "/mobile/devices/:device/edit",
  commitTo: "PUT /mobile/devices/:device/edit",
  title: "Edit Device",
  fields: (call) => [
    {
      name: "name",
      label: "Name",
      type: "text",
      value: findDevice(call).name,
      required: true,
      maxLength: 40,
    },
  ],
  commit(values, call) {
    Object.assign(findDevice(call), values);
  },
});

on("GET /mobile/houses/:building/devices", (call) => ({
  items: findBuilding(call).devices.map(describeDevice),
}));

on("GET /mobile/houses/:building/devices/new", (call) => ({
  _links: { self: { href: call.path }, ...linksOf("newDevice", findBuilding(call)) },
}));

on("GET /mobile/devices/:device", (call) => describeDevice(findDevice(call)));

on("PUT /mobile/devices/:device", (call) => {
  const renamed = findDevice(call);
  if (!call.body.name) throw new Refusal(422, "Name is required");
  renamed.name = call.body.name;
  return describeDevice(renamed);
});

on("DELETE /mobile/devices/:device", (call) => {
  removeDevice(call.account, findDevice(call));
  return {};
});

on("GET /mobile/devices/:device/details", (call) => findDevice(call).details ?? {});

on("GET POST PUT /mobile/devices/:device/:feature/:action", (call) => {
  const { account, params, query, body, work } = call;
  const device = findDevice(call);
  const feature = findFeature(device, params.feature);
  const action = feature?.actions[params.action];
  if (!feature || !action) throw new Refusal(404, `${device.name} can't do that.`);
  const isOutdated = action.isToggle && query.has("from") && query.get("from") !== feature.fields.status;
  if (isOutdated) return describeDevice(device);
  const devices = (identifiers: unknown) => findThermostats(account, identifiers);
  const run = () => {
    if (action.method !== "GET") requireConnection(device);
    return action.run({ device, fields: feature.fields, body, devices, account }) ?? describeDevice(device);
  };
  if (!action.isLong) return run();
  action.begin?.({ device, fields: feature.fields });
  return work.start(run);
});

/** Runs a command of an older kind of device, whose record has no features. */
on("POST /mobile/devices/:device/:command", (call) => {
  const device = findDevice(call);
  if (device.type !== "switch") throw new Refusal(404, `${device.name} can't do that.`);
  requireConnection(device);
  const isOn = call.params.command === "on";
  device.fields = { value: isOn ? 99 : 0 };
  show(device, isOn ? "switch_on" : "switch_off");
  return describeDevice(device);
});
