import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { getValueAtPath, listenToPath, resetStore, Store, setValueAtPath, stopListeningToPath } from ".";
import { initialState } from "./initial_state";

beforeEach(resetStore);
afterEach(() => vi.restoreAllMocks());

test("a new value notifies the listeners of exactly its path, but an identical value doesn't", () => {
  const onRecord = vi.fn();
  const onField = vi.fn();
  listenToPath("locationPolling", onRecord);
  listenToPath("locationPolling.disableStack", onField);

  setValueAtPath("locationPolling.disableStack", 1);
  setValueAtPath("locationPolling.disableStack", 1);
  expect(onField.mock.calls).toEqual([[1, 0]]);
  expect(onRecord).not.toHaveBeenCalled();

  setValueAtPath("locationPolling", { disableStack: 1 });
  expect(onRecord).toHaveBeenCalledOnce();
  expect(onField).toHaveBeenCalledOnce();

  stopListeningToPath("locationPolling", onRecord);
  stopListeningToPath("locationPolling.disableStack", onField);
  expect(() => stopListeningToPath("locationPolling", onRecord)).toThrow("was not registered");
});

test("a reset restores the initial values and notifies the listeners of fields", () => {
  const onPin = vi.fn();
  listenToPath("kv508Enrollment.pin", onPin);
  for (const round of [1, 2]) {
    setValueAtPath("kv508Enrollment.pin", `1234${round}`);
    setValueAtPath("demoModeEvents", { _NO_FILTER_: [] });
    setValueAtPath("isNetworkConnected", false);
    resetStore();
    expect(onPin).toHaveBeenLastCalledWith(null, `1234${round}`);
    expect(Store).toEqual(initialState);
    expect(Store.kv508Enrollment).not.toBe(initialState.kv508Enrollment);
  }
  stopListeningToPath("kv508Enrollment.pin", onPin);
});

test("a field of a missing record is undefined and can be set", () => {
  expect(getValueAtPath("appState.userAuthenticated")).toBeUndefined();
  setValueAtPath("appState.userAuthenticated", true);
  expect(getValueAtPath("appState.userAuthenticated")).toBe(true);
});

test("an unknown key is reported and removed by a reset", () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  setValueAtPath("stranger" as "spinnerMessage", "here");
  resetStore();
  expect(warn).toHaveBeenCalledWith(expect.stringContaining("Unknown key stranger"));
  expect(Store).not.toHaveProperty("stranger");
});
