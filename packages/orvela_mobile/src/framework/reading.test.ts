import { expect, test } from "vitest";
import { Collection } from "./collection";
import { captureReading, meetsDoubt, Reading } from "./reading";
import { SyncedModel } from "./synced_model";

type Light = SyncedModel<{ level: number }>;

const read = (reading: Reading, light: Light, level: number) => reading.take(() => light.set({ level }));

test.each<[string, (light: Light) => void]>([
  [
    "a change outlasts what was asked for before it",
    (light) => {
      const earlier = new Reading();
      light.set({ level: 1 });
      read(earlier, light, 2);
    },
  ],
  [
    "a change gives way to what is asked for after it",
    (light) => {
      light.set({ level: 2 });
      read(new Reading(), light, 1);
    },
  ],
  [
    "of two readings the later one counts, whichever comes first",
    (light) => {
      const [first, second, third] = [new Reading(), new Reading(), new Reading()];
      read(second, light, 2);
      read(third, light, 1);
      read(first, light, 3);
    },
  ],
  [
    "what an action has done outlasts what was asked for while it was done",
    (light) => {
      const [action, meanwhile] = [new Reading("changed"), new Reading()];
      read(action, light, 1);
      read(meanwhile, light, 0);
    },
  ],
  [
    "what a listener does about a reading is newer than that",
    (light) => {
      const reading = new Reading();
      light.once("change", () => light.set({ level: 1 }));
      read(reading, light, 2);
      read(reading, light, 2);
    },
  ],
])("%s", (_, happen) => {
  const light: Light = new SyncedModel({ level: 0 });
  happen(light);
  expect(light.get("level")).toBe(1);
});

test.each<[string, boolean, (light: Light) => void]>([
  ["a change", true, (light) => light.set({ level: 1 })],
  ["an action", true, (light) => read(new Reading("changed"), light, 1)],
  ["a later reading", false, (light) => read(new Reading(), light, 1)],
  ["a message", false, (light) => read(new Reading("pushed"), light, 1)],
])("the answer to a question from before %s leaves doubt: %s", (_, isInDoubt, happen) => {
  const light: Light = new SyncedModel({ level: 0 });
  const earlier = new Reading();
  happen(light);
  expect(meetsDoubt(() => read(earlier, light, 2))).toBe(isInDoubt);
  expect(light.get("level")).toBe(1);
});

test("whoever has left a list since it was asked for doesn't return with the reply", () => {
  const lights = new Collection([{ id: 1 }, { id: 2 }]);
  const reading = new Reading();
  lights.remove(1);
  reading.take(() => lights.set([{ id: 1 }, { id: 2, level: 3 }]));
  expect(lights.toJSON()).toEqual([{ id: 2, level: 3 }]);
});

test("the answer to an action fills the lists that it brings", () => {
  const lights = new Reading("changed").take(() => new Collection([{ id: 1 }]));
  expect(lights.toJSON()).toEqual([{ id: 1 }]);
});

test("what a list reads in steps is as new as its reading", async () => {
  const lights = new Collection<Light>();
  const [earlier, later] = [new Reading(), new Reading()];
  const [reading] = later.take(() => [
    lights.set([{ id: 1, level: 1 }], { parse: true, asyncParseDelay: 0 }),
  ]);
  await reading;
  earlier.take(() => lights.set([{ id: 1, level: 2 }]));
  expect(lights.toJSON()).toEqual([{ id: 1, level: 1 }]);
});

/** This function is never called. It contains code that the compiler has to refuse. */
export function takeTooLate(reading: Reading, light: Light) {
  const setLater = async () => {
    await Promise.resolve();
    light.set({ level: 1 });
  };
  // @ts-expect-error: `setLater` sets the level after `take` has ended, so it would count as a change by the user
  reading.take(setLater);
  // @ts-expect-error: the same applies to the function that `captureReading` returns
  captureReading()(setLater);
  // @ts-expect-error: `meetsDoubt` returns before `setLater` has set the level
  meetsDoubt(setLater);
}

test.each([
  ["taken", "grant", 1],
  ["refused", "uncover", 3],
] as const)("a wish lies on top of what is read, until it is %s", (_, answer, level) => {
  const light: Light = new SyncedModel({ level: 0 });
  const first = light.wish({ level: 2 });
  const second = light.wish({ level: 1 });
  read(new Reading(), light, 3);
  first.grant();
  expect(light.get("level")).toBe(1);
  read(new Reading(), light, 3);
  second[answer]();
  expect(light.get("level")).toBe(level);
});
