import { expect, test } from "vitest";
import { Collection } from "./collection";
import { captureReading, meetsDoubt, Reading } from "./reading";
import { SyncedModel } from "./synced_model";

type Light = SyncedModel<{ level: number }>;

const read = (reading: Reading, light: Light, level: number) => reading.take(() => light.set({ level }));

test.each<[string, (light: Light) => void]>([
  [
    "the reply to an earlier request doesn't overwrite a change",
    (light) => {
      const earlier = new Reading();
      light.set({ level: 1 });
      read(earlier, light, 2);
    },
  ],
  [
    "the reply to a later request overwrites a change",
    (light) => {
      light.set({ level: 2 });
      read(new Reading(), light, 1);
    },
  ],
  [
    "the reply to the latest request counts, in whatever order the replies arrive",
    (light) => {
      const [first, second, third] = [new Reading(), new Reading(), new Reading()];
      read(second, light, 2);
      read(third, light, 1);
      read(first, light, 3);
    },
  ],
  [
    "the reply to a request that was sent during an action doesn't overwrite the action's result",
    (light) => {
      const [action, meanwhile] = [new Reading("changed"), new Reading()];
      read(action, light, 1);
      read(meanwhile, light, 0);
    },
  ],
  [
    "what a listener sets in response to a reply is newer than the reply",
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
])("the reply to a request that was sent before %s leaves doubt: %s", (_, isInDoubt, happen) => {
  const light: Light = new SyncedModel({ level: 0 });
  const earlier = new Reading();
  happen(light);
  expect(meetsDoubt(() => read(earlier, light, 2))).toBe(isInDoubt);
  expect(light.get("level")).toBe(1);
});

test("a member that was removed after the request doesn't return with the reply", () => {
  const lights = new Collection([{ id: 1 }, { id: 2 }]);
  const reading = new Reading();
  lights.remove(1);
  reading.take(() => lights.set([{ id: 1 }, { id: 2, level: 3 }]));
  expect(lights.toJSON()).toEqual([{ id: 2, level: 3 }]);
});

test("the reply to an action fills new lists", () => {
  const lights = new Reading("changed").take(() => new Collection([{ id: 1 }]));
  expect(lights.toJSON()).toEqual([{ id: 1 }]);
});

test("data that a list parses in steps are as new as their request", async () => {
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
  ["keeps its value when it is accepted", "grant", 1],
  ["gives way to them when it is refused", "uncover", 3],
] as const)("an optimistic update hides the server's values, and %s", (_, answer, level) => {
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
