import { expect, test, vi } from "vitest";
import { Collection, type MemberOptions } from "./collection";
import { Model } from "./model";

interface Light {
  id: number;
  level?: number;
}

const inSteps = { asyncParseDelay: 0 };

/** Creates a list of lights and records its events. */
function createLights(records: Light[] = [{ id: 1 }, { id: 2 }]) {
  const lights = new Collection<Model<Light>>(records, { model: Model<Light> });
  const heard: string[] = [];
  lights.on("all", (name: string, source: Model<Light> | typeof lights, _: unknown, options?: object) => {
    const position = (options as { index?: number } | undefined)?.index;
    const id = source instanceof Model ? ` ${source.get("id")}` : "";
    heard.push(name + id + (position === undefined ? "" : ` at ${position}`));
  });
  return { lights, heard };
}

const ids = (lights: Iterable<Model<Light>>) => [...lights].map((light) => light.get("id"));

test.each<[string, Light[], MemberOptions, number[], string[]]>([
  ["a new member", [{ id: 1 }, { id: 2 }, { id: 3 }], {}, [1, 2, 3], ["add 3", "sort", "update"]],
  ["a missing member", [{ id: 2 }], {}, [2], ["remove 1 at 0", "update"]],
  ["another order", [{ id: 2 }, { id: 1 }], {}, [2, 1], ["sort", "update"]],
  ["no members", [], {}, [], ["remove 1 at 0", "remove 2 at 0", "update"]],
  [
    "new members at a position",
    [{ id: 3 }, { id: 4 }],
    { remove: false, at: -2 },
    [1, 3, 4, 2],
    ["add 3 at 1", "add 4 at 2", "update"],
  ],
  [
    "a changed member",
    [{ id: 1, level: 5 }],
    { remove: false },
    [1, 2],
    ["change:level 1", "change 1", "update"],
  ],
  [
    "a changed member, but without `merge`",
    [{ id: 1, level: 5 }],
    { remove: false, merge: false },
    [1, 2],
    [],
  ],
  ["`silent`", [{ id: 2, level: 5 }, { id: 3 }], { silent: true }, [2, 3], []],
])(
  "`set` with %s leads to the right members and events, at once or in steps",
  async (_case, items, options, after, events) => {
    const atOnce = createLights();
    atOnce.lights.set(items, options);
    expect(ids(atOnce.lights)).toEqual(after);
    expect(atOnce.heard).toEqual(events);

    const stepwise = createLights();
    await stepwise.lights.set(items, { ...options, ...inSteps });
    expect(ids(stepwise.lights)).toEqual(after);
    expect(stepwise.heard).toEqual(events.filter((event) => event !== "sort"));
  },
);

test('`set` with the list\'s own models in another order raises only "sort"', () => {
  const { lights, heard } = createLights();
  lights.set([...lights].reverse());
  expect(heard).toEqual(["sort"]);
});

/** A simple implementation of `set`, with which the real one is compared. */
function applyPlainly(list: Light[], items: Light[], { add, remove, merge, at }: Required<MemberOptions>) {
  const known = new Map(list.map((light) => [light.id, { ...light }]));
  const wanted = new Map<number, Light>();
  for (const item of items) {
    const light = wanted.get(item.id) ?? known.get(item.id);
    if (light && merge) Object.assign(light, item);
    if (light || add) wanted.set(item.id, light ?? { ...item });
  }
  if (add && remove && wanted.size > 0) return [...wanted.values()];
  const stay = [...known.values()].filter(({ id }) => !remove || wanted.has(id));
  const position = Math.max(0, at < 0 ? stay.length + 1 + at : Math.min(at, stay.length));
  stay.splice(position, 0, ...[...wanted.values()].filter(({ id }) => !known.has(id)));
  return stay;
}

/** A random number generator that gives the same numbers for the same seed. */
function createRandom(seed: number) {
  let state = seed;
  return (limit: number) => {
    state = (Math.imul(state, 1_103_515_245) + 12_345) & 0x7fffffff;
    return (state >> 8) % limit;
  };
}

test.each([
  ["at once", {}],
  ["in steps", inSteps],
])("random calls of `set` %s have the same result as a simple implementation", async (_form, pace) => {
  const random = createRandom(7);
  const { lights } = createLights([]);
  let plain: Light[] = [];
  for (let round = 0; round < 500; round++) {
    const items = Array.from({ length: random(7) }, () => ({ id: random(9), level: random(3) }));
    const options = { add: random(5) > 0, remove: random(3) > 0, merge: random(4) > 0, at: random(12) - 5 };
    const changed: number[] = [];
    const before = new Map([...lights].map((light) => [light.get("id"), light]));
    const hearChange = ({ attributes }: Model<Light>) => changed.push(attributes.id);
    lights.on("change", hearChange);
    await lights.set(items, { ...options, ...pace });
    lights.off("change", hearChange);

    const plainBefore = new Map(plain.map(({ id, level }) => [id, level]));
    plain = applyPlainly(plain, items, options as Required<MemberOptions>);
    expect(lights.toJSON(), `round ${round}`).toEqual(plain);
    for (const { id, level } of plain) {
      expect(lights.get(id)).toBe(before.get(id) ?? lights.find((light) => light.get("id") === id));
      if (before.has(id) && plainBefore.get(id) !== level) expect(changed).toContain(id);
    }
    for (const id of before.keys())
      if (!plain.some((light) => light.id === id)) expect(lights.get(id)).toBeUndefined();
  }
});

test('only the changed one of 200 members raises "change"', async () => {
  const createReply = (changed?: number) =>
    Array.from({ length: 200 }, (_, id) => ({
      id,
      level: id === changed ? 1 : 0,
      actions: [{ href: `/lights/${id}`, data: { steps: [0, 1] } }],
    }));
  const lights = new Collection<Model<Light>>(createReply(), { model: Model<Light> });
  const changed: number[] = [];
  lights.on("change", (light: Model<Light>) => changed.push(light.get("id")));
  await lights.set(createReply(123), { parse: true, asyncParseDelay: 1 });
  expect(changed).toEqual([123]);
});

test("if `set` fails halfway, no members are added or removed", async () => {
  class Fragile extends Model<Light> {
    override onParse(raw: unknown) {
      if ((raw as Light).level === 13) throw new Error("Unlucky");
      return raw as Light;
    }
  }
  const lights = new Collection([{ id: 1, level: 13 }], { model: Fragile });
  const update = vi.fn();
  lights.on("add remove update", update);
  const items = [new Fragile({ id: 2 }), new Fragile({ id: 1, level: 13 })];
  vi.spyOn(lights, "_parseModelsAsync").mockResolvedValue(items);
  await expect(lights.set(items, { parse: true, ...inSteps })).rejects.toThrow("Unlucky");
  expect(lights.length).toBe(1);
  expect(lights.get(2)).toBeUndefined();
  expect(update).not.toHaveBeenCalled();
});

test("two calls of `set` in steps share their members, and the later call determines the list", async () => {
  const { lights } = createLights([{ id: 1 }]);
  const first = lights.set([{ id: 1 }, { id: 2 }, { id: 3 }], inSteps);
  const second = lights.set([{ id: 3, level: 4 }, { id: 1 }], inSteps);
  const [, , early] = (await first) as Model<Light>[];
  await second;
  expect(lights.toJSON()).toEqual([{ id: 3, level: 4 }, { id: 1 }]);
  expect(lights.get(3)).toBe(early);
});

test("a member is found by its new id, removed when it is destroyed, and belongs to its first list", () => {
  const { lights, heard } = createLights();
  const [light] = lights as Iterable<Model<Light>>;
  const favourites = new Collection([light]);
  light.set("id", 9, { silent: true });
  expect([lights.get(9), lights.get("9"), lights.get(light.cid), lights.get(1)]).toEqual([
    light,
    light,
    light,
    undefined,
  ]);
  expect(light.collection).toBe(lights);
  light.trigger("destroy", light);
  expect([lights.length, favourites.length]).toEqual([1, 0]);
  expect(heard).toEqual(["remove 9 at 0", "update", "destroy 9"]);
});

test("`reset` raises a single event", () => {
  const { lights, heard } = createLights();
  lights.reset([{ id: 3 }, { id: 1 }]);
  expect(ids(lights)).toEqual([3, 1]);
  expect(heard).toEqual(["reset"]);
});

test.each([
  ["asc", [1, 3, 3, undefined], ["d", "a", "c", "b"]],
  ["desc", [undefined, 3, 3, 1], ["b", "a", "c", "d"]],
])("sorting is stable: %s", (direction, levels, names) => {
  const lights = new Collection([
    { name: "a", level: 3 },
    { name: "b" },
    { name: "c", level: 3 },
    { name: "d", level: 1 },
  ]);
  lights.setSortAttribute("level", direction);
  lights.setSortAttribute("level");
  lights.sort();
  expect(lights.map((light) => light.get("level"))).toEqual(levels);
  expect(lights.map((light) => light.get("name"))).toEqual(names);
});

test("a subclass that overrides `parse` without `_parseModelsAsync` is reported", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  class Half extends Collection {
    override parse(raw: unknown) {
      return super.parse(raw);
    }
  }
  const lights = new Half();
  await lights.set([{ id: 1 }], { parse: true, ...inSteps });
  expect(log).toHaveBeenCalledWith("Subclass Half implements parse but not _parseModelsAsync");
  expect(lights.length).toBe(1);
});
