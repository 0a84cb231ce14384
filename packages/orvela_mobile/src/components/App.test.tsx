import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { launchApp } from "orvela_mobile/testing/launchApp";
import { find } from "ov-components/testing/find";
import { finger, pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";

vi.mock("orvela_mobile/components/Routing/routeTable", () => import("orvela_mobile/testing/sampleRoutes"));

const pageName = () => find("main")?.dataset.componentPropName;
const scroller = () =>
  find("[data-component-name=ScrollableAreaWithPullToRefresh]")?.parentElement as HTMLElement;

beforeAll(() => {
  launchApp();
  Dispatch("APP_ENTER_DEMO_MODE");
});
beforeEach(() => clearHistoryAndPush("/app/home"));

test("Back closes an open dialog before the page below it, and does nothing while a spinner is shown", async () => {
  history.push("/app/settings");
  showConfirmationDialog({ message: "Discard the changes?" });
  expect(find("[data-component-name=Dialog]")).toBeDefined();

  await pressKey("Escape");
  expect(find("[data-component-name=Dialog]")).toBeUndefined();
  expect(pageName()).toBe("Settings");

  Dispatch("SHOW_SPINNER", "Saving");
  await expect.poll(() => find("[data-component-name=SpinnerOverlay]")).toBeDefined();
  await pressKey("Escape");
  expect(pageName()).toBe("Settings");
  Dispatch("HIDE_SPINNER");
  await expect.poll(() => find("[data-component-name=SpinnerOverlay]")).toBeUndefined();

  await pressKey("Escape");
  expect(pageName()).toBe("Dashboard");
});

test("the keyboard can't focus the page below a spinner or a dialog, but it can focus toasts", async () => {
  const focused = () => document.activeElement;
  const menu = find("[aria-label=Menu]");
  menu?.focus();
  Dispatch("SHOW_SPINNER");
  await expect.poll(focused).toBe(document.body);
  Dispatch("HIDE_SPINNER");
  await expect.poll(focused).toBe(menu);

  Dispatch("SHOW_TOAST", "The device did not respond.");
  showConfirmationDialog({ message: "Discard the changes?" });
  const reached = new Set<string | null | undefined>();
  for (let step = 0; step < 6; step++) {
    await pressKey("Tab");
    reached.add(focused()?.textContent);
  }
  expect(reached).toContain("DISMISS");
  expect(reached).toContain("Cancel");
  expect(find("#root")?.matches(":focus-within")).toBe(false);
  await pressKey("Escape");
});

test("a change of language translates the whole screen, including an open dialog", async () => {
  showConfirmationDialog({ message: "Discard the changes?" });
  const shown = () => [
    find("[data-component-prop-id=home]")?.textContent,
    find("[data-component-name=Dialog] [data-component-name=Button]")?.textContent,
    document.documentElement.lang,
  ];
  expect(shown()).toEqual(["Dashboard", "Cancel", "en-us"]);
  LocalSettings.setLocale("fr_ca");
  await expect.poll(shown).toEqual(["Tableau de bord", "Annuler", "fr-ca"]);
  LocalSettings.setLocale("en_us");
  await pressKey("Escape");
});

test("the menu opens with its button and closes with Back, and its items clear the history", async () => {
  const isOpen = () =>
    find("[data-component-name=MainMenu]")?.closest("[aria-hidden]")?.ariaHidden === "false";
  await tap("[aria-label=Menu]");
  await expect.poll(isOpen).toBe(true);
  await pressKey("Escape");
  await expect.poll(isOpen).toBe(false);
  expect(pageName()).toBe("Dashboard");

  await tap("[aria-label=Menu]");
  await expect.poll(isOpen).toBe(true);
  await tap("[data-component-prop-id=alerts]");
  await expect.poll(pageName).toBe("Alerts");
  await expect.poll(isOpen).toBe(false);
  expect(history.index).toBe(0);
  expect(find("[aria-label=Back]")).toBeUndefined();
});

test("Back restores the scroll position of a page, but pages that the menu opens start at the top", async () => {
  scroller().scrollTop = 300;
  history.push("/app/settings");
  expect(scroller().scrollTop).toBe(0);
  scroller().scrollTop = 100;
  await tap("[aria-label=Back]");
  await expect.poll(pageName).toBe("Dashboard");
  expect(scroller().scrollTop).toBe(300);

  clearHistoryAndPush("/app/support");
  clearHistoryAndPush("/app/settings");
  expect(scroller().scrollTop).toBe(0);
});

test("the keyboard scrolls a page that has just opened", async () => {
  await userEvent.keyboard("{End}");
  await expect.poll(() => scroller().scrollTop).toBeGreaterThan(100);
  await userEvent.keyboard("{Home}");
  await expect.poll(() => scroller().scrollTop).toBe(0);
});

test("scrolling shows the shadow of the top bar and changes no other element", async () => {
  const shadow = find("[data-component-name=ScrollShadow]") as HTMLElement;
  await expect.poll(() => shadow.style.opacity).toBe("0");
  const changes: MutationRecord[] = [];
  const observer = new MutationObserver((records) => changes.push(...records));
  observer.observe(find("#root") as Node, {
    attributes: true,
    childList: true,
    characterData: true,
    subtree: true,
  });

  await finger.scroll({ x: 200, y: 600 }, 200);
  await expect.poll(() => shadow.style.opacity).toBe("1");
  await finger.scroll({ x: 200, y: 600 }, 200);
  expect(changes.map(({ target }) => target)).toEqual([shadow]);
  observer.disconnect();
});

test.each(["/app/buildings", "/app/phones"] as const)(
  "an error in the page %s shows a message, and Back still leads to the dashboard",
  async (path) => {
    vi.spyOn(console, "error").mockReturnValue();
    history.push(path);
    await expect.poll(() => document.body.textContent).toContain("Restart the App");
    await pressKey("Escape");
    expect(pageName()).toBe("Dashboard");
    vi.restoreAllMocks();
  },
);

test("while the connection is lost, a message replaces the pages that need the server", async () => {
  // Leaves the demo, since the demo also works without the server.
  await pressKey("Escape");
  expect(pageName()).toBe("Welcome");
  setValueAtPath("appState.userAuthenticated", true);
  clearHistoryAndPush("/app/home");
  Dispatch("NETWORK_CONNECTION_DOWN");
  await expect.poll(pageName).toBe("InternetRequiredPage");
  clearHistoryAndPush("/app/settings");
  expect(pageName()).toBe("Settings");
  clearHistoryAndPush("/app/home");
  expect(pageName()).toBe("InternetRequiredPage");
  Dispatch("NETWORK_CONNECTION_UP");
  await expect.poll(pageName).toBe("Dashboard");
});

test("the welcome page opens instead of the dashboard if the user isn't authenticated", () => {
  setValueAtPath("appState.userAuthenticated", false);
  clearHistoryAndPush("/app/home");
  expect(pageName()).toBe("Welcome");
});

test("a log-out after a failed authentication closes open dialogs", async () => {
  showConfirmationDialog({ message: "Remove the thermostat?" });
  Dispatch("APP_LOG_OUT", { failedAuthentication: true });
  await expect.poll(() => find("[data-component-name=Dialog]")).toBeUndefined();
});
