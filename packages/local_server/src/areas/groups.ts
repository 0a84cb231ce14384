/** The forms for groups of thermostats. */
import { type Building, findBuilding, findDeviceById, listDevices, nextId } from "../account";
import { defineArea } from "../area";
import { type Device, findFeature } from "../devices/device";
import { createGroup } from "../devices/group";
import type { Links } from "../links";
import { type FormField, offerForm } from "../offer_form";
import type { Call } from "../router";
import { describeDevice } from "./devices";

defineArea({
  links: {
    device: ({ id, members }): Links =>
      members
        ? {
            edit: editForm({ group: id }),
            child: members.map((member) => ({ data: describeDevice(member) })),
          }
        : {},
    newDevice: ({ id }) => ({
      "child-schema": { data: { label: "Group", _links: { next: newForm({ building: id }) } } },
    }),
  },
});

/** The thermostats that are or could be members of the group. */
const listCandidates = (building: Building, group?: Device): Device[] => [
  ...(group?.members ?? []),
  ...building.devices.filter((device) => findFeature(device, "thermostat")),
];

const fieldsOf = (building: Building, group?: Device): FormField[] => [
  { name: "name", label: "Name", type: "text", value: group?.name, required: true, maxLength: 40 },
  {
    name: "devices",
    label: "Devices",
    type: "multi",
    required: true,
    value: group?.members?.map(({ id }) => id) ?? [],
    options: listCandidates(building, group).map(({ id, name }) => ({ value: id, label: name })),
  },
];

function fill(
  building: Building,
  group: Device,
  { name, devices }: { name: string; devices: number[] },
): void {
  const candidates = listCandidates(building, group);
  const members = candidates.filter(({ id }) => devices.includes(id));
  const others = building.devices.filter((device) => device !== group && !candidates.includes(device));
  const left = candidates.filter((device) => !members.includes(device));
  Object.assign(group, createGroup(group.id, name, members));
  building.devices = [...left, group, ...others];
}

const editForm = offerForm({
  path: "/mobile/groups/:group/edit",
  commitTo: "PUT /mobile/groups/:group",
  title: "Edit Group",
  fields: (call) => fieldsOf(...groupOf(call)),
  commit: (values, call) => fill(...groupOf(call), values),
});

const newForm = offerForm({
  path: "/mobile/houses/:building/groups/new",
  commitTo: "POST /mobile/houses/:building/groups",
  title: "New Group",
  fields: (call) => fieldsOf(findBuilding(call)),
  commit(values, call) {
    const group = createGroup(nextId(listDevices(call.account)), values.name, []);
    fill(findBuilding(call), group, values);
    return describeDevice(group);
  },
});

function groupOf({ account, params }: Call): [Building, Device] {
  const group = findDeviceById(account, Number(params.group));
  const building = account.buildings.find(({ devices }) => devices.includes(group));
  return [building as Building, group];
}
