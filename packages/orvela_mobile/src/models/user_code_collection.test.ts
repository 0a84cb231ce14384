import { http } from "orvela_mobile/http/client";
import { afterEach, expect, test, vi } from "vitest";
import { UserCodeCollection } from "./user_code_collection";
import { UserCodeSchema } from "./user_code_schema";

const answers: number[] = [];
afterEach(() => {
  vi.useRealTimers();
  for (const id of answers.splice(0)) http.clearIntercept(id);
});

test("each code of a lock has a URL below that of the list, and a form that can delete the code", async () => {
  http.answerDelay = 0;
  const codes = new UserCodeCollection();
  codes.setUrl("locks/4/user_codes?all=1");
  const edit = { href: "edit/7", method: "POST" };
  const items = [{ id: 7, name: "Cleaner", _links: { edit } }];
  answers.push(
    http.intercept({ url: "locks/4/user_codes?all=1", reply: JSON.stringify({ result: { items } }) }),
    http.intercept({ url: "edit/7", reply: '{"fields":[]}' }),
  );
  await codes.fetch();
  const [code] = codes;
  expect(code.url()).toBe("locks/4/user_codes/7?all=1");
  const form = await code.createEditSchema();
  expect(form).toBeInstanceOf(UserCodeSchema);
  expect(form.parentModel).toBe(code);
});

test("the form raises events about the lock's progress", async () => {
  vi.useFakeTimers();
  http.answerDelay = 0;
  const replies = [
    { status: "update" },
    { status: "update", options: { message: "Waiting", progress: { completed_steps: 0, total_steps: 0 } } },
    { status: "update", options: { message: "Writing", progress: { completed_steps: "1", total_steps: 4 } } },
    { status: "error", options: { message: "No answer" } },
  ];
  answers.push(http.intercept({ url: "status", reply: () => JSON.stringify(replies.shift()) }));
  const form = new UserCodeSchema();
  expect(form.monitorStatus()).toBeUndefined();
  form.set("statusUrl", "status");
  const events: unknown[][] = [];
  form.on("userCodeSave:update", () => events.push(["update", form.get("message")]));
  form.on("progressUpdate", () => events.push(["progress", form.get("progress")]));
  form.on("userCodeSave:failure", (_form: unknown, errors: unknown) => events.push(["failure", errors]));
  form.monitorStatus();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(events).toEqual([
    ["update", "Waiting"],
    ["progress", 0],
    ["update", "Writing"],
    ["progress", 0.25],
    ["failure", [{ errorMessage: "No answer" }]],
  ]);
});
