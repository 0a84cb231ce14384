import { ErrorReporter } from "orvela_mobile/error_reporter";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Dispatch } from "./dispatch";

const owner = {};

beforeEach(() => ErrorReporter.reset());
afterEach(() => {
  Dispatch.off(null, null, owner);
  Dispatch.debug = false;
  vi.restoreAllMocks();
});

test("an action that a handler dispatches is run immediately", () => {
  const steps: string[] = [];
  Dispatch.on(
    "SHOW_TOAST",
    (message) => {
      steps.push(`${message} begins`);
      Dispatch("HIDE_SPINNER");
      steps.push(`${message} ends`);
    },
    owner,
  );
  Dispatch.on("SHOW_TOAST", () => steps.push("second handler"), owner);
  Dispatch.on("HIDE_SPINNER", () => steps.push("inner"), owner);

  Dispatch("SHOW_TOAST", "Saved");
  expect(steps).toEqual(["Saved begins", "inner", "Saved ends", "second handler"]);
  expect(ErrorReporter.breadcrumbs.map(({ message }) => message)).toEqual(["SHOW_TOAST", "HIDE_SPINNER"]);
});

test("`off` with an owner removes only the handlers of this owner", () => {
  const stays = vi.fn();
  const leaves = vi.fn();
  const leaver = {};
  Dispatch.on("LOCATION_POLL_TIMER", stays, owner);
  Dispatch.on("LOCATION_POLL_TIMER", leaves, leaver);
  Dispatch.off(null, null, leaver);
  Dispatch("LOCATION_POLL_TIMER");
  expect([stays, leaves].map((handler) => handler.mock.calls.length)).toEqual([1, 0]);
});

test("credentials are neither logged nor added to breadcrumbs", () => {
  const log = vi.spyOn(console, "log").mockImplementation(() => {});
  Dispatch.debug = true;
  Dispatch("SHOW_TOAST", "harmless");
  Dispatch("VALIDATE_PIN", "4711");
  Dispatch("SAVE_NEW_PIN", "4711");
  Dispatch("APP_LOG_IN", "phone 4711", "key 4711");
  expect(log.mock.calls).toHaveLength(4);
  expect(log.mock.calls[0]).toContainEqual(["harmless"]);
  expect(JSON.stringify([log.mock.calls, ErrorReporter.breadcrumbs])).not.toContain("4711");
});
