import { controlTimers } from "ov-components/testing/controlTimers";
import { cancelEnqueued, enqueueIn } from "ov-components/utils/enqueueIn";
import { sleep } from "ov-components/utils/sleep";
import { expect, test } from "vitest";

const advance = controlTimers();

test("`enqueueIn` calls functions after the current task and in order, unless they are cancelled", async () => {
  const done: string[] = [];
  const do_ = (name: string) => () => done.push(name);

  enqueueIn(do_("later"), 20);
  const cancelled = [enqueueIn(do_("cancelled"), 0), enqueueIn(do_("cancelled"), 20)];
  enqueueIn(do_("first"), 0);
  enqueueIn(do_("second"), 1);
  for (const ref of [...cancelled, undefined]) cancelEnqueued(ref);
  await Promise.resolve();
  expect(done).toEqual([]);

  await sleep(0);
  advance(19);
  expect(done).toEqual(["first", "second"]);
  advance(1);
  expect(done).toEqual(["first", "second", "later"]);
});

test("delays of 0 and 1 ms don't use `setTimeout`", async () => {
  for (const duration of [0, 1, 0]) await sleep(duration);
});
