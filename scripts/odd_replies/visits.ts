/** Lists all pages of an account, including those of each kind of device. */
import { uniqBy } from "es-toolkit";
import { createScheduleFlow } from "orvela_mobile/components/Toolbar/createScheduleFlow";
import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import type { Device } from "orvela_mobile/models/device";
import {
  AccessCode,
  AdvancedInfo,
  Camera,
  Group,
  RuntimeHistory,
  Vantor,
} from "orvela_mobile/models/mixins/device_features";
import type { ScratchPad } from "orvela_mobile/models/scratch_pad";

interface Visit {
  /** The name of the page, which several devices may share. */
  page: string;
  open: () => unknown;
}

const ACCOUNT_PAGES = [
  "/app/home",
  "/app/alerts",
  "/app/buildings",
  "/app/phones",
  "/app/settings",
  "/app/support",
] as const;

/** The pages that exist once for each building. */
const BUILDING_PAGES = [
  "/app/automations",
  "/app/devices/add",
  "/app/events",
  "/app/groups/add",
  "/app/settings/home-settings",
  "/app/videos",
] as const;

const COMMERCIAL_PAGES = [
  "/app/devices/access-restriction",
  "/app/devices/occupancy-setpoints",
  "/app/devices/pin-access",
  "/app/devices/thermostat-alerts",
  "/app/devices/thermostat-alerts/fault",
  "/app/devices/thermostat-alerts/highlowfault",
  "/app/devices/thermostat-alerts/humidityfault",
] as const;

export function* listVisits(): Generator<Visit> {
  const { session, appState } = Store;
  const building = appState?.currentLocation;
  const paths = [...ACCOUNT_PAGES, ...(building ? BUILDING_PAGES : [])];
  for (const page of paths) yield { page, open: () => clearHistoryAndPush(page) };

  for (const building of session?.get("locations") ?? []) {
    yield { page: "a building", open: () => history.push("/app/buildings/details", { building }) };
    yield {
      page: "form of a building",
      open: async () =>
        history.push("/app/buildings/edit", { editSchema: await building.createEditSchema() }),
    };
  }
  for (const phone of session?.get("phones") ?? []) {
    yield { page: "a user", open: () => history.push("/app/phones/details", { phone }) };
    yield {
      page: "form of a user",
      open: async () => history.push("/app/phones/edit", { editSchema: await phone.createEditSchema() }),
    };
  }
  for (const automation of building?.get("automations") ?? []) {
    yield { page: "an automation", open: () => history.push("/app/automations/details", { automation }) };
    yield {
      page: "form of an automation",
      async open() {
        const editSchema = (await automation.createEditSchema()) as ScratchPad;
        history.push("/app/automations/edit", { automation, editSchema });
      },
    };
  }
  const devices = [...(building?.get("devices") ?? [])];
  const members = devices.flatMap((device) =>
    device.hasFeature(Group) ? [...device.getGroupMembers()] : [],
  );
  for (const device of uniqBy([...devices, ...members], describeKind)) yield* listDeviceVisits(device);
}

/** Describes what a device can do. Only one device of each kind is visited. */
function describeKind({ attributes }: Device): string {
  const { type, features } = attributes as { type?: string; features?: ({ name?: string } | null)[] };
  return JSON.stringify([type, features?.map((feature) => feature?.name)]);
}

function* listDeviceVisits(device: Device): Generator<Visit> {
  yield { page: "a device", open: () => history.push("/app/devices/details", { device }) };
  yield { page: "its settings", open: () => history.push("/app/devices/settings", { device }) };
  const openSchedule = createScheduleFlow(device);
  if (openSchedule) yield { page: "its schedule", open: openSchedule };
  if (device.hasFeature(AdvancedInfo)) {
    yield { page: "its data", open: () => history.push("/app/devices/advanced", { device }) };
  }
  if (device.hasFeature(RuntimeHistory)) {
    yield { page: "its history", open: () => history.push("/app/devices/runtime-history", { device }) };
  }
  if (device.hasFeature(AccessCode)) {
    yield { page: "its codes", open: () => history.push("/app/devices/user-codes", { device }) };
    yield {
      page: "its temporary code",
      open: () => history.push("/app/devices/temporary-code-edit", { device }),
    };
  }
  if (device.hasFeature(Group)) {
    yield {
      page: "form of a group",
      open: async () => history.push("/app/groups/edit", { editSchema: await device.createEditSchema() }),
    };
  }
  if (device.hasFeature(Camera)) {
    yield { page: "its picture", open: () => history.push("/app/video-feed", { model: device }) };
  }
  if (!device.hasFeature(Vantor)) return;
  for (const page of COMMERCIAL_PAGES) yield { page, open: () => history.push(page, { device }) };
  for (const giValue of device.get("generic_input_sensors") ?? []) {
    const page = "/app/devices/thermostat-alerts/othertemperature";
    yield { page, open: () => history.push(page, { device, giValue }) };
  }
}
