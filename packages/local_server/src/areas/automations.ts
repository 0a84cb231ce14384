/** Automations of a building. While a user edits an automation, the server keeps a draft. */
import { type Building, find, findBuilding, nextId } from "../account";
import { defineArea } from "../area";
import type { Device } from "../devices/device";
import { collectionLink, pageOf } from "../links";
import { type FormField, offerForm, takeValues } from "../offer_form";
import { type Call, on } from "../router";

declare module "../account" {
  interface Account {
    drafts: Draft[];
  }
  interface Building {
    automations: Automation[];
  }
}

interface Step {
  id: number;
  device: Device;
  action: string;
}

interface Plan {
  name: string;
  time: string;
  steps: Step[];
}

interface Automation extends Plan {
  id: number;
  enabled: boolean;
  /** The times when the automation ran, newest first. */
  runs: string[];
}

interface Draft extends Plan {
  id: number;
  building: Building;
  /** The automation that is being edited. Undefined if the draft is for a new automation. */
  automation?: Automation;
}

const TIMES = ["At sunrise", "At noon", "At sunset"];
const ACTIONS = ["Turn on", "Turn off"];

defineArea({
  start: () => ({ drafts: [] }),
  startBuilding: ({ devices }) => ({ automations: devices.length > 20 ? [closingTime(devices)] : [] }),
  links: {
    building: (building) => ({
      child: collectionLink("automation", pathOf(building), building.automations.map(describe), {
        template: { href: `${pathOf(building)}/drafts`, method: "POST" },
      }),
    }),
  },
  hint: () =>
    'Automations: no screen leads to them; history.push("/app/automations") does, as the README says',
});

const pathOf = ({ id }: Building) => `/mobile/houses/${id}/automations`;

const closingTime = (devices: Device[]): Automation => ({
  id: 1,
  name: "Closing Time",
  time: "At sunset",
  enabled: true,
  runs: [],
  steps: devices
    .filter(({ type }) => type === "switch")
    .map((device, index) => ({ id: index + 1, device, action: "Turn off" })),
});

function describe({ id, name, enabled, time, steps }: Automation) {
  const href = `/mobile/automations/${id}`;
  return {
    id,
    name,
    enabled,
    icon: steps.map(({ device }) => device.icon),
    description: [time, ...steps.map(describeStep)].join(", "),
    _links: {
      self: { href },
      edit: { href: `${href}/drafts`, method: "POST" },
      filter_events: { href: `${href}/events` },
    },
  };
}

const describeStep = ({ action, device }: Step) => `${action} ${device.name}`;

const listAutomations = ({ account }: Call) => account.buildings.flatMap(({ automations }) => automations);

const automationOf = (call: Call) =>
  find(listAutomations(call), ({ id }) => id === Number(call.params.automation), "automation");

const buildingOf = (call: Call, automation: Automation) =>
  find(call.account.buildings, ({ automations }) => automations.includes(automation), "building");

on("GET /mobile/houses/:building/automations", (call) => {
  const building = findBuilding(call);
  return {
    items: building.automations.map(describe),
    _links: { self: { href: call.path }, template: { href: `${call.path}/drafts`, method: "POST" } },
  };
});

on("GET /mobile/automations/:automation", (call) => describe(automationOf(call)));

on("PUT /mobile/automations/:automation", (call) => {
  const { name, enabled } = call.body;
  return describe(Object.assign(automationOf(call), { name, enabled: enabled === "true" }));
});

on("DELETE /mobile/automations/:automation", (call) => {
  const removed = automationOf(call);
  const building = buildingOf(call, removed);
  building.automations = building.automations.filter((other) => other !== removed);
  return {};
});

on("POST /mobile/automations/:automation/activate", (call) => {
  automationOf(call).runs.unshift(new Date().toISOString());
  return {};
});

on("GET /mobile/automations/:automation/events", (call) => {
  const { name, runs } = automationOf(call);
  const events = runs.map((occurred_at) => ({
    device_name: name,
    user_name: "Owner",
    description: "Activated",
    occurred_at,
  }));
  return pageOf("event", call.path, events, Number(call.query.get("page") ?? 1));
});

function openDraft({ account }: Call, building: Building, automation?: Automation) {
  const { name = "", time = "", steps = [] } = automation ?? {};
  const draft: Draft = { id: nextId(account.drafts), building, automation, name, time, steps: [...steps] };
  account.drafts.push(draft);
  return describeDraft(draft);
}

on("POST /mobile/houses/:building/automations/drafts", (call) => openDraft(call, findBuilding(call)));

on("POST /mobile/automations/:automation/drafts", (call) => {
  const automation = automationOf(call);
  return openDraft(call, buildingOf(call, automation), automation);
});

const draftOf = ({ account, params }: Call) =>
  find(account.drafts, ({ id }) => id === Number(params.draft), "draft");

const fieldsOf = ({ name, time }: Plan): FormField[] => [
  { name: "name", label: "Name", type: "text", value: name, required: true, maxLength: 32 },
  {
    name: "time",
    label: "When",
    type: "select",
    value: time,
    required: true,
    options: TIMES.map((label) => ({ value: label, label })),
  },
];

const fieldsOfStep = (draft: Draft): FormField[] => [
  {
    name: "device",
    label: "Device",
    type: "select",
    required: true,
    options: switchesOf(draft).map(({ id, name }) => ({ value: id, label: name })),
  },
];

function describeDraft(draft: Draft) {
  const href = `/mobile/drafts/${draft.id}`;
  return {
    title: draft.automation ? "Edit Automation" : "New Automation",
    fields: fieldsOf(draft),
    _links: {
      self: { href },
      commit: { href: `${href}/commit`, method: "POST" },
      child: draft.steps.map((step) => ({
        href: `${href}/steps/${step.id}`,
        data: { label: describeStep(step), icon: step.device.icon },
      })),
      "child-schema": ACTIONS.map((action) => ({
        data: {
          label: action,
          fields: fieldsOfStep(draft),
          _links: { next: stepForm({ draft: draft.id, action }) },
        },
      })),
    },
  };
}

on("GET /mobile/drafts/:draft", (call) => describeDraft(draftOf(call)));

on("PUT /mobile/drafts/:draft", (call) => {
  const { name, time } = call.body;
  return describeDraft(Object.assign(draftOf(call), { name, time }));
});

on("DELETE /mobile/drafts/:draft/steps/:step", (call) => {
  const draft = draftOf(call);
  const removed = find(draft.steps, ({ id }) => id === Number(call.params.step), "step");
  draft.steps = draft.steps.filter((step) => step !== removed);
  return {};
});

const stepForm = offerForm({
  path: "/mobile/drafts/:draft/new_step/:action",
  commitTo: "POST /mobile/drafts/:draft/new_step/:action",
  title: "Choose a Device",
  fields: (call) => fieldsOfStep(draftOf(call)),
  commit(values, call) {
    const draft = draftOf(call);
    const device = find(switchesOf(draft), ({ id }) => id === Number(values.device), "device");
    draft.steps = [...draft.steps, { id: nextId(draft.steps), device, action: call.params.action }];
  },
});

const switchesOf = ({ building }: Draft) =>
  building.devices.filter(({ type }) => ["switch", "dimmer", "fan"].includes(type));

on("POST /mobile/drafts/:draft/commit", (call) => {
  const draft = draftOf(call);
  return takeValues(fieldsOf(draft), call.body, ({ name, time }) => {
    const others = draft.building.automations.filter((other) => other !== draft.automation);
    if (others.some((other) => other.name === name)) {
      return { serverErrors: { name: ["There is another automation with this name"] } };
    }
    const automation = draft.automation ?? { id: nextId(listAutomations(call)), enabled: true, runs: [] };
    const saved: Automation = Object.assign(automation, { name, time, steps: draft.steps });
    if (!draft.automation) draft.building.automations.push(saved);
    call.account.drafts = call.account.drafts.filter((other) => other !== draft);
    return describe(saved);
  });
});
