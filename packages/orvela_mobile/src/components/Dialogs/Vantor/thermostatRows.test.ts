import { ResourceMap } from "orvela_mobile/framework/resource";
import { Location } from "orvela_mobile/models/location";
import { beforeEach, expect, test } from "vitest";
import { type Chosen, listBuildings, listIdentifiers, type Row, readBox, toggle } from "./thermostatRows";

interface Options {
  isConnected?: boolean;
  isScheduled?: boolean;
}

const thermostat = (name: string, { isConnected = true, isScheduled = true }: Options = {}) => ({
  id: name,
  name,
  type: "vvk_thermostat",
  features: [
    { name: "connection", is_connected: isConnected },
    { name: "schedule", enabled: isScheduled },
    { name: "vantor", device_identifier: `#${name}` },
  ],
});
const group = (name: string, members: object[], features: object[] = []) => ({
  id: name,
  name,
  type: "group",
  features: [{ name: "group", members }, ...features],
});
const lock = {
  id: "Door",
  name: "Door",
  type: "lock",
  features: [{ name: "connection", is_connected: true }],
};
const offline = { isConnected: false };

function makeBuilding(name: string, devices: object[]) {
  const building = new Location({ id: name, name });
  building.get("devices").set(devices, { parse: true });
  return building;
}

/** Describes a row: "[x] A" is selected, "[-] A" partly selected, "(x) A" disabled. Nested rows follow in braces. */
function draw(row: Row, chosen: Chosen): string {
  const { checked, partial, disabled } = readBox(row, chosen);
  const mark = checked ? "x" : partial ? "-" : " ";
  const rows = row.rows?.map((each) => draw(each, chosen)).join(", ");
  return `${disabled ? `(${mark})` : `[${mark}]`} ${row.name}${rows === undefined ? "" : ` {${rows}}`}`;
}

const findRow = (rows: Row[], name: string): Row | undefined =>
  rows.find((row) => row.name === name) ?? rows.flatMap((row) => findRow(row.rows ?? [], name) ?? []).at(0);

interface Story {
  store: object[];
  depot?: object[];
  target?: string;
  taps?: string[];
  isSavingSchedule?: boolean;
  shows: string[];
  applies: string;
}

beforeEach(() => ResourceMap.clearAll());

test.each<[string, Story]>([
  [
    "the thermostat of the change comes first and is chosen",
    {
      store: [thermostat("A"), thermostat("T"), lock],
      depot: [thermostat("V")],
      shows: ["[-] Store {[x] T, [ ] A}", "[ ] Depot {[ ] V}"],
      applies: "#T",
    },
  ],
  [
    "its group comes first too, and a tap on the group takes in the others within reach",
    {
      store: [thermostat("A"), group("G", [thermostat("M"), thermostat("T"), thermostat("N", offline)])],
      taps: ["G"],
      shows: ["[-] Store {[x] G {[x] M, [x] T, ( ) N}, [ ] A}"],
      applies: "#T #M",
    },
  ],
  [
    "in another building than the current one it is found as well",
    {
      store: [thermostat("A")],
      depot: [thermostat("V"), thermostat("T")],
      shows: ["[-] Depot {[x] T, [ ] V}", "[ ] Store {[ ] A}"],
      applies: "#T",
    },
  ],
  [
    "offline it stays chosen whatever is tapped, and others can join it",
    {
      store: [thermostat("T", offline), thermostat("U"), thermostat("V")],
      taps: ["T", "U", "Store"],
      shows: ["[x] Store {(x) T, [x] U, [x] V}"],
      applies: "#T #U #V",
    },
  ],
  [
    "a building is emptied by the second tap, but for what is out of reach",
    {
      store: [thermostat("T"), group("G", [thermostat("M"), thermostat("N")])],
      taps: ["Store", "Store"],
      shows: ["[ ] Store {[ ] T, [ ] G {[ ] M, [ ] N}}"],
      applies: "",
    },
  ],
  [
    "nothing can be chosen of a building that is offline or empty",
    {
      store: [thermostat("V", offline)],
      depot: [],
      target: "none",
      taps: ["Store", "Depot", "V"],
      shows: ["( ) Store {( ) V}", "( ) Depot {}"],
      applies: "",
    },
  ],
  [
    "members of a disconnected group are chosen one by one",
    {
      store: [
        thermostat("T"),
        group("G", [thermostat("M"), thermostat("N")], [{ name: "connection", is_connected: false }]),
      ],
      taps: ["G", "Store", "M", "N"],
      shows: ["[-] Store {[ ] T, (x) G {[x] M, [x] N}}"],
      applies: "#M #N",
    },
  ],
  [
    "a schedule reaches who is offline but follows one",
    {
      store: [thermostat("T"), thermostat("U", offline), thermostat("V", { ...offline, isScheduled: false })],
      taps: ["Store"],
      isSavingSchedule: true,
      shows: ["[x] Store {[x] T, [x] U, ( ) V}"],
      applies: "#T #U",
    },
  ],
  [
    "in a group within a group it is found as well, and the inner group can be taken alone",
    {
      store: [
        thermostat("A"),
        group("G", [thermostat("M"), group("Zones", [thermostat("N"), thermostat("T")])]),
      ],
      taps: ["Zones"],
      shows: ["[-] Store {[-] G {[ ] M, [x] Zones {[x] N, [x] T}}, [ ] A}"],
      applies: "#T #N",
    },
  ],
  [
    "a group within a group takes part as well",
    {
      store: [thermostat("T"), group("G", [thermostat("M"), group("Zones", [thermostat("N")])])],
      taps: ["G"],
      shows: ["[x] Store {[x] T, [x] G {[x] M, [x] Zones {[x] N}}}"],
      applies: "#T #M #N",
    },
  ],
  [
    "the change goes out by building, single thermostats first, each in the order of choosing",
    {
      store: [thermostat("T"), thermostat("U"), group("G", [thermostat("M"), thermostat("N")])],
      depot: [thermostat("V")],
      taps: ["N", "V", "M", "U"],
      shows: ["[x] Store {[x] T, [x] U, [x] G {[x] M, [x] N}}", "[x] Depot {[x] V}"],
      applies: "#T #U #N #M #V",
    },
  ],
])(
  "%s",
  (_behaviour, { store, depot, target = "T", taps = [], isSavingSchedule = false, shows, applies }) => {
    const current = makeBuilding("Store", store);
    const buildings = depot ? [makeBuilding("Depot", depot), current] : [current];
    const rows = listBuildings(buildings, current, { targetId: target, isSavingSchedule });

    let chosen: Chosen = [target];
    for (const name of taps) {
      const row = findRow(rows, name);
      if (!row) throw new Error(`There is no ${name} to tap`);
      chosen = toggle(row, chosen);
    }
    expect(rows.map((row) => draw(row, chosen))).toEqual(shows);
    expect(listIdentifiers(rows, chosen).join(" ")).toBe(applies);
  },
);
