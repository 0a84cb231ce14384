import { init as initHooks } from "orvela_mobile/ajax_hooks";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { http } from "orvela_mobile/http/client";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { RecordedVideo } from "../recorded_video";

const ADDRESSES = { url: "feed/jpeg/1", record_url: "record/1", stop_url: "stop/1" };

const answers: number[] = [];
let requests: string[];
let events: unknown[][];

beforeEach(() => {
  vi.useFakeTimers();
  http.answerDelay = 10;
  requests = [];
  events = [];
});
afterEach(() => {
  for (const id of answers.splice(0)) http.clearIntercept(id);
  vi.useRealTimers();
});

/** Answers the requests for `url`. If `reply` throws, the request fails. */
function answer(url: RegExp | string, reply: () => string) {
  const note = ({ url }: { url: string }) => {
    requests.push(url);
    return reply();
  };
  answers.push(http.intercept({ url, reply: note }));
}

function makeCamera(quality: string, links?: object) {
  const record = { quality, _links: { self: { href: "cameras/3" }, ...links } };
  const camera = new RecordedVideo(record, { parse: true });
  camera.on("all", (name: string, ...args: unknown[]) => {
    if (name.startsWith("feed:")) events.push([name, ...args]);
  });
  return camera;
}

const settle = () => vi.advanceTimersByTimeAsync(10);
const fail = () => {
  throw new Error("The camera sleeps");
};

test("a picture camera opens, records without a request and stops", async () => {
  answer(/_url$/, () => JSON.stringify({ result: { url: "feed/jpeg/1" } }));
  answer(/^feed/, () => "stopped");
  const camera = makeCamera("sd");
  camera.closeFeed();
  camera.startRecording();
  expect(requests).toEqual([]);

  camera.openFeed();
  await settle();
  camera.startRecording();
  camera.closeFeed();
  await settle();
  expect(requests).toEqual(["cameras/3/jpeg_url", "feed/Stop/1"]);
  expect(events).toEqual([["feed:open", "feed/jpeg/1"], ["feed:record"], ["feed:close"]]);
});

test.each([
  ["opens when its playlist exists", 3, [["feed:open", "feed/jpeg/1"]]],
  ["gives up after twenty tries", 20, [["feed:error", "There was an error opening the video feed."]]],
])("an HD feed %s", async (_outcome, failures, expected) => {
  let tries = 0;
  answer("play", () => JSON.stringify(ADDRESSES));
  answer("feed/jpeg/1", () => (++tries > failures ? "#EXTM3U" : fail()));
  const camera = makeCamera("hd", { video_url: { href: "play" } });
  camera.enableWaitingForValidFeed(true);
  camera.openFeed();
  await vi.advanceTimersByTimeAsync(10 + failures * 510 - 1);
  expect(events).toEqual([]);
  await vi.advanceTimersByTimeAsync(20);
  expect(events).toEqual(expected);
});

test("an HD feed fails if the request for its playlist times out", async () => {
  answer("play", () => {
    http.answerDelay = 40_000;
    return JSON.stringify(ADDRESSES);
  });
  answer("feed/jpeg/1", () => "#EXTM3U");
  const camera = makeCamera("hd", { video_url: { href: "play" } });
  camera.enableWaitingForValidFeed(true);
  camera.openFeed();
  await vi.advanceTimersByTimeAsync(30_010);
  expect(events).toEqual([["feed:error", "There was an error opening the video feed."]]);
});

test("an open feed is closed if it can't be reached for fifteen seconds", async () => {
  answer("play", () => JSON.stringify(ADDRESSES));
  answer("feed/jpeg/1", fail);
  const camera = makeCamera("hd", { video_url: { href: "play" } });
  camera.openFeed();
  await settle();
  const isKept = camera.keepFeedOpen();
  await vi.advanceTimersByTimeAsync(14_000);
  expect(events).toEqual([["feed:open", "feed/jpeg/1"]]);
  await vi.advanceTimersByTimeAsync(1500);
  expect(events).toEqual([["feed:open", "feed/jpeg/1"], ["feed:close"]]);
  expect(await isKept).toBe(false);
});

test("a feed that opens after its page was closed is stopped without a message", async () => {
  answer("play", () => JSON.stringify(ADDRESSES));
  answer("stop/1", () => "");
  const camera = makeCamera("hd", { video_url: { href: "play" } });
  camera.openFeed();
  camera.closeFeed();
  await settle();
  await settle();
  expect(requests).toEqual(["play", "stop/1"]);
  expect(events).toEqual([]);
});

test("no message is shown if the request to stop a feed times out", async () => {
  initHooks();
  const tellTimeout = vi.fn();
  Dispatch.on("NETWORK_REQUEST_TIMEOUT", tellTimeout);
  answer("play", () => JSON.stringify(ADDRESSES));
  const camera = makeCamera("hd", { video_url: { href: "play" } });
  camera.openFeed();
  await settle();
  http.answerDelay = 40_000;
  camera.closeFeed();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(events.at(-1)?.[0]).toBe("feed:close:error");
  expect(tellTimeout).not.toHaveBeenCalled();
  Dispatch.off("NETWORK_REQUEST_TIMEOUT", tellTimeout);
});

test.each([
  ["fails", fail],
  ["returns no URL", () => '{"result":{}}'],
  ["returns an invalid URL", () => '{"result":{"url":7}}'],
])("an error is shown if the request for a feed %s", async (_case, reply) => {
  answer("play", reply);
  makeCamera("hd", { video_url: { href: "play" } }).openFeed();
  await settle();
  expect(events).toEqual([["feed:error", "There was an error opening the video feed."]]);
});

test("each failure raises one event, but an aborted request raises none", async () => {
  const camera = makeCamera("hd", { video_url: { href: "play" } });
  answer("play", () => JSON.stringify(ADDRESSES));
  answer("record/1", fail);
  answer("stop/1", fail);
  camera.openFeed();
  await settle();
  camera.startRecording();
  await settle();
  camera.closeFeed();
  await settle();
  expect(events).toEqual([
    ["feed:open", "feed/jpeg/1"],
    ["feed:record:error", "An error occurred starting the recording."],
    ["feed:close:error", "There was an error closing the video feed."],
  ]);

  events = [];
  // Opens a feed for which the test has defined no answer, so the request is aborted.
  makeCamera("hd").openFeed();
  await settle();
  expect(events).toEqual([]);
});

test("a recorded video keeps the attributes that the reply to `save` doesn't contain", () => {
  const record = { write_protected: true, media_type: "video/mp4", created_at: "2020-05-01T10:00:00Z" };
  const recording = new RecordedVideo(record, { parse: true });
  recording.set(recording.parse({ name: "Burglar", write_protected: false }));
  expect(recording.attributes).toMatchObject({
    name: "Burglar",
    protected: false,
    mediaType: record.media_type,
    recordedAt: record.created_at,
  });
});
