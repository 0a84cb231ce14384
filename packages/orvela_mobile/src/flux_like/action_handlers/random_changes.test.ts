/**
 * Two people change a building at random, while the service is slow, refuses, and loses answers. Once all is quiet the app
 * shows what the service has, and the service has what was wanted last.
 *
 * `SEED=7 WALKS=1 npx vitest run random_changes` repeats a walk; more of them find more.
 */
import { type Fields, findFeature } from "local_server/devices/device";
import type { Misbehaviour } from "local_server/misbehaviour";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { isDeepEqual } from "orvela_mobile/framework/deep_equal";
import { Reading } from "orvela_mobile/framework/reading";
import type { Device } from "orvela_mobile/models/device";
import {
  Dimmer,
  Speaker,
  Switch,
  Thermostat,
  ThermostatMode,
  VantorOccupancyMode,
  WindowShadeSetPercentOpen,
} from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith, Feature } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { Url } from "orvela_mobile/url";
import { createDice } from "ov-components/testing/createDice";
import { shortenWaits } from "ov-components/testing/shortenWaits";
import { sleep } from "ov-components/utils/sleep";
import { beforeEach, expect, test } from "vitest";

const FIRST_SEED = Number(process.env.SEED ?? 1);
const WALKS = Number(process.env.WALKS ?? 10);
const STEPS = 60;

const run = prepareSignedInRun();
beforeEach(() => {
  // Between two questions about work in the background.
  shortenWaits(1000);
  run.server.work.duration = 30;
});

interface Change {
  feature: Feature;
  make: (device: Device, value: number) => Promise<unknown>;
  /** How another phone asks for the same: the action and what it sends. */
  elsewhere: (value: number) => [action: string, body: Fields];
}

const change = <F extends Feature>(
  feature: F,
  make: (device: DeviceWith<F>, value: number) => Promise<unknown>,
  elsewhere: Change["elsewhere"],
): Change => ({ feature, make: make as Change["make"], elsewhere });

const toMode = (value: number) => ["AUTO", "HEAT", "COOL", "OFF"][value % 4] as string;

/** For a value from 0 to 99. */
const changes = [
  change(
    Thermostat,
    (device, value) => device.setSetpoints({ heat: 60 + (value % 10) }),
    (value) => ["set_setpoints", { heat: 60 + (value % 10) }],
  ),
  change(
    ThermostatMode,
    (device, value) => device.setThermostatMode(toMode(value)),
    (value) => ["update_thermostat_mode", { value: toMode(value) }],
  ),
  change(
    VantorOccupancyMode,
    (device, value) => device.setOccupancyOverride(value % 2 ? "cancel" : "reset"),
    (value) => ["set_occupancy_override", { value: value % 2 ? "cancel" : "time" }],
  ),
  change(
    Dimmer,
    (device, value) => device.setDimmerLevel(value),
    (value) => ["set_level", { value }],
  ),
  change(
    Speaker,
    (device, volume) => device.setVolume(volume),
    (volume) => ["set_volume", { volume }],
  ),
  change(
    WindowShadeSetPercentOpen,
    (device, percent_open) => device.setPercentOpen(percent_open),
    (percent_open) => ["set_percent_open", { percent_open }],
  ),
  change(
    Switch,
    (device) => device.toggle(),
    () => ["toggle", {}],
  ),
];

/** Each up to its share of all steps. */
const troubles: [share: number, trouble?: Misbehaviour][] = [
  [0.5],
  [0.6, { late: 40 }],
  [0.75, { answer: { late: 40 } }],
  [0.85, { error: 422, message: "Busy." }],
  [0.93, { answer: "drop" }],
  [1, "drop"],
];

/** Not compared: what the app reads into lists, and the time of day. */
const OTHERS = new Set(["settings", "_links", "features", "current_time"]);

test.each(Array.from({ length: WALKS }, (_, i) => FIRST_SEED + i))("walk %i", async (seed) => {
  const { roll, below, pick } = createDice(seed);
  const log: string[] = [];
  const working = new Set<Promise<unknown>>();
  const names = new Map<Device, { wanted: string; isGranted: boolean }>();

  const { mobile_id, api_key } = run.server.admitPhone();
  const headers = { "x-mobileid": mobile_id, "x-apikey": api_key };
  /** As a phone that nothing goes wrong with. */
  async function ask(method: string, url: string, body: object = {}) {
    const answer = await run.server.receive({ method, url, headers, text: JSON.stringify(body) });
    return typeof answer === "string" ? undefined : JSON.parse(String(answer.body));
  }

  const getPath = (device: Device) => new URL(device.url() ?? "").pathname;
  const atService = (device: Device) => run.server.findDevice(Url.getNumber(getPath(device)));
  const listChanges = (device: Device) =>
    changes.filter(({ feature }) => findFeature(atService(device), feature.name));
  const devices = [...run.getLocation().get("devices")].filter((device) => listChanges(device).length > 0);

  function start(work?: Promise<unknown> | false) {
    if (!work) return;
    working.add(work);
    const end = () => working.delete(work);
    work.then(end, end);
  }

  const habits = {
    change(device: Device) {
      start(pick(listChanges(device)).make(device, below(100)));
    },
    rename(device: Device) {
      const name = { wanted: `Name ${below(1000)}`, isGranted: false };
      names.set(device, name);
      const saving = device.save({ name: name.wanted });
      if (saving) start(saving.then(() => Object.assign(name, { isGranted: true })));
    },
    "change elsewhere"(device: Device) {
      const { feature, elsewhere } = pick(listChanges(device));
      const [action, body] = elsewhere(below(100));
      ask("POST", `${getPath(device)}/${feature.name}/${action}`, body);
    },
    poll: () => Dispatch("LOCATION_POLL_TIMER"),
    reload: () => start(Store.session?.populate()),
    refresh: (device: Device) => start(device.fetchWithDetails()),
  };
  const habitNames = Object.keys(habits) as (keyof typeof habits)[];

  for (let step = 0; step < STEPS; step += 1) {
    const chance = roll();
    const [, trouble] = troubles.find(([share]) => chance < share) ?? [];
    if (trouble) run.server.misbehave("devices", trouble, 1);
    const [habit, device] = [pick([...habitNames, "change", "change", "change"] as const), pick(devices)];
    log.push(`${habit} ${getPath(device)} ${trouble ? JSON.stringify(trouble) : ""}`);
    habits[habit](device);
    await sleep(below(3) * 10);
  }

  run.server.behave();
  await expect.poll(() => working.size).toBe(0);
  await expect.poll(() => Store.locationPolling.disableStack).toBe(0);
  Dispatch("LOCATION_POLL_TIMER");

  async function findDifferences(device: Device) {
    const record = await ask("GET", getPath(device));
    const truth = new Reading().take(() => device.parse(record));
    return Object.entries(truth).filter(
      ([name, value]) => !OTHERS.has(name) && !isDeepEqual(device.get(name as never), value),
    );
  }
  const message = log.join("\n");
  for (const device of devices) {
    await expect.poll(() => findDifferences(device), { message }).toEqual([]);
    const { wanted, isGranted } = names.get(device) ?? {};
    if (isGranted) expect(atService(device).name, message).toBe(wanted);
  }
});
