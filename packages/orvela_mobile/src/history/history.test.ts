import {
  forgetScrollOffsets,
  recallScrollOffset,
  rememberScrollOffset,
} from "orvela_mobile/components/Scrollable/scrollMemory";
import type { Device } from "orvela_mobile/models/device";
import { beforeEach, expect, test } from "vitest";
import { createHistory } from "./createHistory";
import { clearHistoryAndPush, goBackTo, history, setHistory } from "./index";

const device = {} as Device;

beforeEach(() => {
  setHistory(createHistory());
  forgetScrollOffsets();
});

const paths = () => history.entries.map(({ pathname }) => pathname);

test("each page keeps its arguments when the user goes back", () => {
  history.replace("/app/home");
  history.push("/app/devices/details", { device });
  history.push("/app/devices/settings", { device });
  history.goBack();

  expect(history.location.pathname).toBe("/app/devices/details");
  expect(history.location.state).toHaveProperty("device", device);
  expect(paths()).toEqual(["/app/home", "/app/devices/details", "/app/devices/settings"]);

  history.push("/app/devices/advanced", { device });
  expect(paths()).toEqual(["/app/home", "/app/devices/details", "/app/devices/advanced"]);
});

test("going back on the first page has no effect", () => {
  history.goBack();
  expect(history.index).toBe(0);
  history.go(5);
  expect(history.index).toBe(0);
});

test("clearing the history also resets the scroll positions", () => {
  history.replace("/app/home");
  history.push("/app/devices/details", { device });
  rememberScrollOffset("DashboardTilesPage", 300);
  const drawn: string[] = [];
  history.listen(() => drawn.push(history.location.pathname));

  clearHistoryAndPush("/app/events");

  expect(history.index).toBe(0);
  expect(history.location.pathname).toBe("/app/events");
  expect(drawn.at(-1)).toBe("/app/events");
  expect(recallScrollOffset("DashboardTilesPage")).toBe(0);
  history.push("/app/devices/details", { device });
  expect(paths()).toEqual(["/app/events", "/app/devices/details"]);
});

test("`goBackTo` finds the oldest entry of a page, but no entry after the current one", () => {
  history.replace("/app/home");
  history.push("/app/devices/settings", { device });
  history.push("/app/devices/advanced", { device });
  history.push("/app/devices/settings", { device });
  goBackTo("/app/devices/settings");
  expect(history.index).toBe(1);

  history.goBack();
  expect(() => goBackTo("/app/devices/advanced")).toThrow(
    [
      "Attempted to go back to /app/devices/advanced, but it wasn't in history.",
      "The following entries were in history:",
      "  /app/home",
    ].join("\n"),
  );
  expect(history.index).toBe(0);
});

test.each([
  ["a further page", () => history.push("/app/devices/advanced", { device }), "/app/devices/advanced"],
  ["the page before", () => history.goBack(), "/app/devices/details"],
  ["an earlier page", () => goBackTo("/app/home"), "/app/home"],
  ["another part of the app", () => clearHistoryAndPush("/app/events"), "/app/events"],
])("a guarded page is left for %s after its guard has agreed", (_, move, target) => {
  history.replace("/app/home");
  history.push("/app/devices/details", { device });
  history.push("/app/devices/settings", { device });
  rememberScrollOffset("DashboardTilesPage", 300);
  const waiting: (() => void)[] = [];
  history.guardEntry((leave) => waiting.push(leave));

  move();
  expect(history.location.pathname).toBe("/app/devices/settings");
  expect(recallScrollOffset("DashboardTilesPage")).toBe(300);
  waiting[0]();
  expect(history.location.pathname).toBe(target);
});

test("the app lock opens without asking the guard", () => {
  history.replace("/app/home");
  history.guardEntry(() => {});
  clearHistoryAndPush("/");
  expect(history.location.pathname).toBe("/");
});

/** Only compiled, never called: each line must be a type error. */
export function navigateWrongly() {
  // @ts-expect-error the device is missing
  history.push("/app/devices/details");
  // @ts-expect-error there is no such path
  history.push("/app/nowhere");
  // @ts-expect-error this page takes no arguments
  history.push("/app/home", { device });
}
