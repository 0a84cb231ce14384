import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { sleep } from "ov-components/utils/sleep";
import { expect, test, vi } from "vitest";

test("deferred work waits for the current task, keeps its order and can be called off", async () => {
  const done: string[] = [];
  const do_ = (name: string) => () => done.push(name);

  enqueueIn(do_("later"), 20);
  const cancelled = [enqueueIn(do_("cancelled"), 0), enqueueIn(do_("cancelled"), 20)];
  enqueueIn(do_("first"), 0);
  enqueueIn(do_("second"), 1);
  for (const ref of [...cancelled, undefined]) cancelEnqueued(ref);
  await Promise.resolve();
  expect(done).toEqual([]);

  await vi.waitFor(() => expect(done).toEqual(["first", "second", "later"]));
});

test("hundreds of short turns in a row take no noticeable time", async () => {
  const start = performance.now();
  for (let turn = 0; turn < 200; turn++) await sleep(0);
  // Nested plain timers would take 4 ms each.
  expect(performance.now() - start).toBeLessThan(400);
});
