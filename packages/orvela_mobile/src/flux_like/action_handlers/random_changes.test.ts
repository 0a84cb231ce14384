/**
 * Two users change a building at random over a slow connection that loses requests and replies. The app must show the
 * latest change of its user until the server refuses it, and the server's data whenever no request is running.
 *
 * `SEED=7 WALKS=1 npx vitest run random_changes` repeats a test run. `WALKS` is the number of runs; about 200 take a
 * minute.
 */
import { addPhone } from "local_server/areas/phones";
import { storageLight } from "local_server/devices/lights";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { isDeepEqual } from "orvela_mobile/framework/deep_equal";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import { Device } from "orvela_mobile/models/device";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import {
  Dimmer,
  Speaker,
  Switch,
  Thermostat,
  ThermostatFanMode,
  ThermostatMode,
  VantorOccupancyMode,
  WindowShadeSetPercentOpen,
} from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith, Feature } from "orvela_mobile/models/mixins/device_features/defineFeature";
import type { Mode } from "orvela_mobile/models/mode";
import { connectBadly, simulateTime } from "orvela_mobile/testing/lossyConnection";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { Url } from "orvela_mobile/url";
import { createDice } from "ov-components/testing/createDice";
import { enqueueIn } from "ov-components/utils/enqueueIn";
import { beforeAll, expect, test, vi } from "vitest";

const FIRST_SEED = Number(process.env.SEED ?? 1);
const WALKS = Number(process.env.WALKS ?? 20);
const ROUNDS = 5;
const STEPS = 15;

const run = prepareSignedInRun({ isLoaded: false });
beforeAll(simulateTime);
// Replaces the connection check, which would send pings.
Dispatch.on("CHECK_NETWORK_STATUS", () => enqueueIn(() => Dispatch("NETWORK_CONNECTION_UP"), 100));

/** Something that users can change, such as a setpoint or a name. `value` is a random number from 0 to 99. */
interface Knob {
  name: string;
  /** The device or other resource that is changed. Different changes of the same resource may undo each other. */
  thing: string;
  turn: (value: number) => Promise<unknown> | false | undefined;
  shown: () => unknown;
  /** Returns the value that the app must show after the change. Missing if the result is unpredictable. */
  aim?: (value: number) => unknown;
  /** Whether the app shows the change before the server has confirmed it. */
  isQuick?: boolean;
  /** The request with which another phone makes the same change: the path below the device's URL and the body. */
  elsewhere?: (value: number) => [path: string, body: object];
  /** Returns the server's value. Only needed for values that `findDifferences` doesn't compare. */
  stored?: () => unknown;
}

interface DeviceKnob<D> extends Pick<Knob, "isQuick"> {
  turn: (device: D, value: number) => ReturnType<Knob["turn"]>;
  shown: (device: D) => unknown;
  aim?: (value: number, device: Device) => unknown;
  elsewhere: (value: number, device: Device) => [path: string, body: object];
}

const knob = <F extends Feature>(feature: F, description: DeviceKnob<DeviceWith<F>>) => ({
  feature,
  ...(description as unknown as DeviceKnob<Device>),
});

const oneOf =
  <T>(...options: T[]) =>
  (value: number) =>
    options[value % options.length] as T;
const toMode = oneOf("AUTO", "HEAT", "COOL", "OFF");
const toFanMode = oneOf("auto", "on");
const toScale = oneOf("c", "f");
const toSetpoint = (value: number, device: Device) =>
  (device.get("temperature_scale") === "c" ? 16 : 60) + (value % 10);
const toName = (value: number) => `Name ${value}`;
const isOdd = (value: number) => value % 2 === 1;
const same = (value: number) => value;

/** Returns which setpoint the app shows, "heat" or "cool". A hidden setpoint can't be changed. */
const findSide = (device: DeviceWith<typeof Thermostat>) =>
  (["heat", "cool"] as const).find((side) => device.get(`setpoint_${side}`));

const deviceKnobs = [
  knob(Thermostat, {
    turn(device, value) {
      const side = findSide(device);
      return side && device.setSetpoints({ [side]: toSetpoint(value, device) });
    },
    shown: (device) => device.get(`setpoint_${findSide(device) ?? "heat"}`),
    aim: toSetpoint,
    isQuick: true,
    elsewhere: (value, device) => ["/thermostat/set_setpoints", { heat: toSetpoint(value, device) }],
  }),
  knob(ThermostatMode, {
    turn: (device, value) => device.setThermostatMode(toMode(value)),
    shown: (device) => device.get("thermostatMode")?.value,
    aim: toMode,
    elsewhere: (value) => ["/thermostat_mode/update_thermostat_mode", { value: toMode(value) }],
  }),
  knob(ThermostatFanMode, {
    turn: (device, value) => device.setThermostatFanMode(toFanMode(value)),
    shown: (device) => device.get("thermostatFanMode")?.value,
    aim: toFanMode,
    elsewhere: (value) => ["/thermostat_fan_mode/update_thermostat_fan_mode", { value: toFanMode(value) }],
  }),
  knob(VantorOccupancyMode, {
    turn: (device, value) => device.setOccupancyOverride(isOdd(value) ? "cancel" : "reset"),
    shown: (device) => device.get("vantorOccupancyMode")?.value,
    elsewhere: (value) => [
      "/vantor_occupancy_mode/set_occupancy_override",
      { value: oneOf("cancel", "time")(value) },
    ],
  }),
  knob(Dimmer, {
    turn: (device, value) => device.setDimmerLevel(value),
    shown: (device) => device.get("dimmer_level"),
    aim: same,
    isQuick: true,
    elsewhere: (value) => ["/dimmer/set_level", { value }],
  }),
  knob(Speaker, {
    turn: (device, value) => device.setVolume(value),
    shown: (device) => device.get("volume"),
    aim: same,
    isQuick: true,
    elsewhere: (volume) => ["/speaker/set_volume", { volume }],
  }),
  knob(WindowShadeSetPercentOpen, {
    turn: (device, value) => device.setPercentOpen(value),
    shown: (device) => device.get("percent_open"),
    aim: same,
    isQuick: true,
    elsewhere: (percent_open) => ["/window_shade_set_percent_open/set_percent_open", { percent_open }],
  }),
  knob(Switch, {
    turn: (device, value) => (isOdd(value) ? device.turnOn() : device.turnOff()),
    shown: (device) => device.isOn(),
    aim: isOdd,
    elsewhere: () => ["/switch/toggle", {}],
  }),
];

const getPath = (device: Device) => new URL(device.url() ?? "").pathname;

function listKnobs(device: Device): Knob[] {
  const path = getPath(device);
  const scale = device.get("settings").findWhere({ type: "scale" });
  const features = deviceKnobs.filter(({ feature }) => device.hasFeature(feature));
  const name: Knob = {
    name: `${path} name`,
    thing: `${path} name`,
    turn: (value) => device.save({ name: toName(value) }),
    shown: () => device.get("name"),
    aim: toName,
    isQuick: true,
    elsewhere: (value) => ["", { name: toName(value) }],
  };
  const setting: Knob = {
    name: `${path} scale`,
    thing: path,
    turn: (value) => scale?.saveValue(toScale(value), device),
    shown: () => scale?.get("value"),
    elsewhere: (value) => ["/settings/scale", { value: toScale(value) }],
  };
  const others = features.map(({ feature, isQuick, turn, shown, aim, elsewhere }) => ({
    isQuick,
    aim: aim && ((value: number) => aim(value, device)),
    elsewhere: (value: number) => elsewhere(value, device),
    name: `${path} ${feature.name}`,
    thing: path,
    turn: (value: number) => turn(device, value),
    shown: () => shown(device),
  }));
  return [name, ...others, ...(scale ? [setting] : [])];
}

/**
 * Lists the changes that only the tested phone makes. The app wouldn't notice such changes by another phone, since
 * the event stream contains only devices.
 */
function listBuildingKnobs(): Knob[] {
  const location = run.getLocation();
  const automation = location.get("automations").first();
  const modes = location.get("modes");
  const phones = Store.session?.get("phones");
  const { account } = run.server;
  const [building] = account.buildings;
  const knobs: Omit<Knob, "thing">[] = [
    {
      name: "building",
      turn: (value) => location.save({ name: toName(value) }),
      shown: () => location.get("name"),
      aim: toName,
      isQuick: true,
      stored: () => building.name,
    },
    {
      name: "mode",
      turn: (value) => modes.setActiveMode(modes.at(value % 3) as Mode),
      shown: () => modes.getActiveMode()?.get("name"),
      stored: () => building.modes.find(({ id }) => id === building.currentMode)?.name,
    },
    {
      name: "automation",
      turn: (value) => automation?.setEnabled(isOdd(value)),
      shown: () => automation?.get("enabled"),
      aim: isOdd,
      isQuick: true,
      stored: () => building.automations[0]?.enabled,
    },
    {
      name: "automation's name",
      turn: (value) => automation?.save({ name: toName(value) }),
      shown: () => automation?.get("name"),
      aim: toName,
      isQuick: true,
      stored: () => building.automations[0]?.name,
    },
    {
      name: "deleted phone",
      turn: () => phones?.find((phone) => phone.get("name") === "Old")?.destroy({ wait: true }),
      shown: () => phones?.map((phone) => phone.get("phone_id")),
      stored: () => account.phones.map(({ phone_id }) => phone_id),
    },
  ];
  return knobs.map((each) => ({ ...each, thing: each.name }));
}

/** Attributes that `findDifferences` ignores, since the app converts them or they change all the time. */
const OTHERS = new Set(["_links", "features", "current_time"]);

test.each(Array.from({ length: WALKS }, (_, i) => FIRST_SEED + i))("walk %i", async (seed) => {
  const dice = createDice(seed);
  const { below, pick } = dice;
  const log: string[] = [];
  const note = (event: string) => log.push(`${(performance.now() / 1000).toFixed(2)} ${event}`);
  const line = connectBadly(run.server, dice, note);
  const working = new Set<Promise<unknown>>();
  /** The user's latest change of each resource, or null if its result is unpredictable. */
  const wishes = new Map<string, { knob: Knob; aim: unknown; isDone: boolean } | null>();

  const expectOf = (subject: string, value: unknown) => expect(value, `${subject}\n${log.join("\n")}`);
  const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

  function follow(work: Promise<unknown>) {
    working.add(work);
    const end = () => working.delete(work);
    work.then(end, end);
  }

  /** Waits until no request is running, and fails after two minutes. */
  async function settle() {
    const isBusy = () => line.load + working.size + Store.locationPolling.disableStack > 0;
    let seconds = 0;
    for (let quiet = 0; quiet < 2; quiet = isBusy() ? 0 : quiet + 1) {
      await pass(1000);
      seconds += 1;
      expectOf("what never ends", seconds).toBeLessThan(120);
    }
  }

  const { mobile_id, api_key } = run.server.admitPhone();
  /** Sends a request that can't be lost or delayed, as another phone. */
  async function ask(method: string, url: string, body: object = {}) {
    const headers = { "x-mobileid": mobile_id, "x-apikey": api_key };
    const answer = await run.server.receive({ method, url, headers, text: JSON.stringify(body) });
    return typeof answer === "string" ? undefined : JSON.parse(String(answer.body));
  }

  const { account } = run.server;
  for (let i = 0; i < 4; i += 1) addPhone(account, { name: "Old" });
  LocalSettings.setEventStreamingEnabled(true);
  follow(Store.session?.populate() ?? Promise.reject());
  await settle();
  clearHistoryAndPush("/app/phones");
  const location = run.getLocation();
  const [building] = account.buildings;
  const devices = location.get("devices").filter((device) => listKnobs(device).length > 1);
  const knobs = [...devices.flatMap(listKnobs), ...listBuildingKnobs()];

  const habits = {
    turn(knob: Knob) {
      const { name, thing, turn, aim } = knob;
      const value = below(100);
      const work = turn(value);
      if (!work) return;
      note(`${name}: ${value}`);
      follow(work);
      const earlier = wishes.get(thing);
      const isClear = aim && earlier !== null && (!earlier || earlier.knob === knob);
      const wish = isClear ? { knob, aim: aim(value), isDone: false } : null;
      wishes.set(thing, wish);
      work.then(
        () => wish && Object.assign(wish, { isDone: true }),
        () => wishes.get(thing) === wish && wishes.set(thing, null),
      );
    },
    async turnElsewhere({ name, thing, elsewhere }: Knob) {
      if (!elsewhere) return;
      const [device] = thing.split(" ");
      const [path, body] = elsewhere(below(100));
      note(`${name} elsewhere: ${JSON.stringify(body)}`);
      wishes.set(thing, null);
      const { duration } = run.server.work;
      run.server.work.duration = 0;
      const asking = ask(path ? "POST" : "PUT", device + path, body);
      run.server.work.duration = duration;
      await asking;
      await ask("GET", device);
      line.push(Url.getNumber(device));
    },
    /** Adds a light to the building on the server, or removes it if it is already there. */
    addOrRemove() {
      const others = building.devices.filter(({ id }) => id !== 99);
      building.devices = others.length < building.devices.length ? others : [...others, storageLight(99)];
    },
    poll: () => Dispatch("LOCATION_POLL_TIMER"),
    reload: () => follow(Store.session?.populate() ?? Promise.reject()),
    refresh: () => follow(pick(devices).fetchWithDetails()),
  };
  const { turn } = habits;
  const habitsByShare = [turn, turn, turn, turn, turn, turn, turn, ...Object.values(habits), habits.poll];

  function checkWishes(isQuiet = false) {
    for (const wish of wishes.values()) {
      if (wish && (wish.knob.isQuick || (isQuiet && wish.isDone))) {
        expectOf(wish.knob.name, wish.knob.shown()).toEqual(wish.aim);
      }
    }
  }

  /** Compares the device's attributes with those that a freshly started phone would show. */
  async function findDifferences(device: Device) {
    const fresh = new Device();
    fresh.setAsEphemeral();
    fresh.set(fresh.parse(await ask("GET", getPath(device))));
    const list = (value: unknown) =>
      value instanceof BaseCollection ? value.map((each) => [each.get("type"), each.get("value")]) : value;
    return Object.entries(fresh.attributes)
      .map(([name, value]) => [name, list(device.get(name as never)), list(value)] as const)
      .filter(([name, here, there]) => !OTHERS.has(name) && !isDeepEqual(here, there));
  }

  for (let round = 0; round < ROUNDS; round += 1) {
    log.length = 0;
    wishes.clear();
    // Changes only a few things in each round, so that each is changed often.
    const few = Array.from({ length: 4 }, () => pick(knobs));
    line.isTroubled = true;
    for (let step = 0; step < STEPS; step += 1) {
      pick(habitsByShare)(pick(few));
      await pass(below(2000));
      checkWishes();
    }
    line.isTroubled = false;
    await settle();

    checkWishes(true);
    for (const device of devices) expectOf(getPath(device), await findDifferences(device)).toEqual([]);
    for (const { name, shown, stored } of knobs) if (stored) expectOf(name, shown()).toEqual(stored());
    habits.poll();
    await settle();
    const ids = location.get("devices").map((device) => Url.getNumber(getPath(device)));
    expectOf("devices", ids.sort()).toEqual(building.devices.map(({ id }) => id).sort());
  }
});
