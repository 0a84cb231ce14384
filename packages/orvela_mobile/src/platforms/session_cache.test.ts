import { Environment } from "orvela_mobile/environment";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { SessionCache } from "./session_cache";

const stored = new Map<string, string>();
const write = vi.fn((key: string, value: string) => void stored.set(key, value));
const store = {
  getStoredValue: (key: string) => stored.get(key),
  setStoredValue: write,
  clearStoredValue: (key: string) => void stored.delete(key),
};
const reply = (href: string, more = {}) => ({ result: { _links: { self: { href } }, ...more } });

beforeEach(() => {
  vi.useFakeTimers();
  stored.clear();
  write.mockClear();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test("several replies are written together, without the thermostats' passcodes", () => {
  const cache = new SessionCache(store);
  cache.add(reply("/session"));
  vi.advanceTimersByTime(400);
  cache.add(reply("/houses/1", { devices: [{ name: "Hall", pin_access: { user: "1234" } }] }));
  vi.advanceTimersByTime(999);
  expect(write).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(write).toHaveBeenCalledOnce();
  expect(stored.get("session_cache")).not.toContain("1234");

  const atNextStart = new SessionCache(store).getReplies();
  expect(Object.keys(atNextStart)).toEqual(["/session", "/houses/1"]);
  expect(atNextStart["/houses/1"].result).toMatchObject({ cached: true, devices: [{ name: "Hall" }] });
});

test("an unchanged reply isn't written again until the cache is cleared, even if its `current_time` differs", () => {
  const cache = new SessionCache(store);
  const add = (current_time: string) => {
    cache.add(reply("/session", { name: "Hall", current_time }));
    vi.advanceTimersByTime(1000);
  };
  for (const time of ["14:20:00", "14:20:20"]) add(time);
  expect(write).toHaveBeenCalledOnce();
  cache.clear();
  add("14:20:20");
  expect(write).toHaveBeenCalledTimes(2);
});

test("the cache doesn't modify the given reply", () => {
  const fresh = reply("/houses/1");
  new SessionCache(store).add(fresh);
  expect(fresh).toEqual(reply("/houses/1"));
});

test("replies that weren't written yet are dropped when the cache is cleared", () => {
  const cache = new SessionCache(store);
  cache.add(reply("/session"));
  vi.advanceTimersByTime(500);
  cache.clear();
  vi.advanceTimersByTime(5000);
  expect(stored.size).toBe(0);
  expect(cache.getReplies()).toEqual({});
});

test("the warning about a reply without a URL contains no passcode", () => {
  vi.spyOn(Environment, "isTestRunner").mockReturnValue(false);
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  new SessionCache(store).add({ result: { pin_access: { user: "1234" } } });
  expect(warn).toHaveBeenCalledOnce();
  expect(JSON.stringify(warn.mock.calls)).not.toContain("1234");
});

test("an unreadable cache is treated as empty", () => {
  stored.set("session_cache", "{broken");
  expect(new SessionCache(store).getReplies()).toEqual({});
});
