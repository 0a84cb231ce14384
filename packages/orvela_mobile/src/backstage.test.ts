import { afterEach, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { Backstage, type BackstageOptions } from "./backstage";
import { endRun } from "./endRun";
import { http } from "./http/client";

/** The simulated server's replies in their order. The final reply is repeated. */
let answers: string[];
let polls: number;
let answerId: number;

beforeEach(() => {
  vi.useFakeTimers();
  polls = 0;
  http.answerDelay = 150;
  answerId = http.intercept({
    url: "/progress/1",
    reply: () => answers[Math.min(polls++, answers.length - 1)] as string,
  });
});

afterEach(() => {
  endRun();
  http.clearIntercept(answerId);
  vi.useRealTimers();
});

/** Polls a long-running request for this many seconds. Returns which callbacks were called, with their arguments. */
async function poll(seconds: number, options: Partial<BackstageOptions> = {}) {
  const heard: unknown[] = [];
  const backstage = new Backstage("/progress/1", {
    success: ({ options }) => heard.push(["success", options]),
    pollingUpdate: ({ message }) => heard.push(["update", message]),
    error: (errors) => heard.push(["error", ...errors.map(({ errorMessage }) => errorMessage)]),
    maxRequestsReached: () => heard.push(["limit"]),
    ...options,
  });
  backstage.startPolling();
  await vi.advanceTimersByTimeAsync(seconds * 1000);
  return { heard, backstage };
}

const update = JSON.stringify({ status: "update", options: { message: "Half way" } });
const success = JSON.stringify({ status: "success", options: { id: 7 } });
const error = (options: object) => JSON.stringify({ status: "error", options });

test.each([
  [
    "reports progress until it is done",
    [update, success],
    [
      ["update", "Half way"],
      ["success", { id: 7 }],
    ],
  ],
  ["ignores unreadable replies", ["<html>", "null", success], [["success", { id: 7 }]]],
  [
    "reports the errors rather than the message",
    [error({ errors: ["No."], message: "x" })],
    [["error", "No."]],
  ],
  ["reports the message", [error({ message: "Busy." })], [["error", "Busy."]]],
  ["explains a time-out of the server", [error({ reason: "timeout" })], [["error", "Request timed out."]]],
])("%s, then ends", async (_behaviour, serverAnswers, expected) => {
  answers = serverAnswers;
  const { heard } = await poll(10);
  expect(heard).toEqual(expected);
  expect(polls).toBe(serverAnswers.length);
});

test("reports a time-out at the first reply after the limit", async () => {
  answers = ["{}"];
  const { heard } = await poll(10, { maxRequestsCount: 3 });
  expect(heard).toEqual([["limit"], ["error", "Request timed out."]]);
  expect(polls).toBe(4);
});

test("accepts a success in the first reply after the limit", async () => {
  answers = ["{}", "{}", "{}", success];
  const { heard } = await poll(10, { maxRequestsCount: 3 });
  expect(heard).toEqual([["success", { id: 7 }]]);
});

test("doesn't give up if there is no limit", async () => {
  answers = ["{}"];
  const { heard } = await poll(300.5, { maxRequestsCount: 0 });
  expect(heard).toEqual([]);
  expect(polls).toBe(300);
});

test("gives up if the server no longer knows the background job", async () => {
  http.clearIntercept(answerId);
  let status = 404;
  vi.stubGlobal("fetch", async () => new Response("{}", { status }));
  onTestFinished(() => void vi.unstubAllGlobals());
  const { heard } = await poll(15);
  // Replies once with 503, which means that the server is restarting, not that the server has forgotten the
  // long-running request.
  status = 503;
  await vi.advanceTimersByTimeAsync(1000);
  status = 404;
  await vi.advanceTimersByTimeAsync(15_000);
  expect(heard).toEqual([]);
  await vi.advanceTimersByTimeAsync(15_000);
  expect(heard).toEqual([["limit"], ["error", "Request timed out."]]);
});

test("reports success only once if two polls are answered with it", async () => {
  http.answerDelay = 2500;
  answers = [success];
  const { heard } = await poll(10);
  expect(heard).toEqual([["success", { id: 7 }]]);
});

test.each([
  ["its owner stops it", 150, (backstage: Backstage) => backstage.stopPolling()],
  ["the user logs out between two polls", 150, () => endRun()],
  ["the user logs out before an answer comes", 2500, () => endRun()],
])("ends for good when %s", async (_cause, answerDelay, stop) => {
  http.answerDelay = answerDelay;
  answers = [update, success];
  const { heard, backstage } = await poll(1.5);
  const heardBefore = [...heard];
  stop(backstage);
  await vi.advanceTimersByTimeAsync(5000);
  expect(heard).toEqual(heardBefore);
  expect(polls).toBe(1);
});
