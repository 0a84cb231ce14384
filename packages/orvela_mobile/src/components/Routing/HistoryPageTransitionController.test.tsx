import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, clearHistoryAndVirtualPopTo, history } from "orvela_mobile/history";
import { http } from "orvela_mobile/http/client";
import { launchApp } from "orvela_mobile/testing/launchApp";
import { centerOf } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { cdp } from "vitest/browser";
import { getTransitionPromise } from "./getTransitionPromise";
import { ANIMATION_DURATION } from "./PageTransition";

vi.mock("orvela_mobile/components/Routing/routeTable", () => import("orvela_mobile/testing/sampleRoutes"));
vi.mock("orvela_mobile/components/Routing/RootRoutes", async (importOriginal) => {
  const { RootRoutes } = await importOriginal<typeof import("./RootRoutes")>();
  const { HistoryPageTransitionController } = await import("./HistoryPageTransitionController");
  return {
    RootRoutes: () => (
      <HistoryPageTransitionController>
        <RootRoutes />
      </HistoryPageTransitionController>
    ),
  };
});

const pages = () => [...document.querySelectorAll<HTMLElement>("main")];
const names = () => pages().map((page) => page.dataset.componentPropName);
const find = (selector: string, page: HTMLElement = document.body) => page.querySelector(selector);
const isGuarded = () => find(".screen-guard") !== null;
/** The horizontal offset of the top page, as a fraction of the screen's width. */
const offset = () => (pages().at(-1) as HTMLElement).getBoundingClientRect().left / innerWidth;

/** Moves the running animation to its middle. */
function goOnToMiddle() {
  for (const slide of document.getAnimations()) slide.currentTime = ANIMATION_DURATION / 2;
}

beforeAll(() => {
  http.answerDelay = 0;
  launchApp();
  Dispatch("APP_ENTER_DEMO_MODE");
});
beforeEach(async () => {
  clearHistoryAndPush("/app/home");
  await expect.poll(names).toEqual(["Dashboard"]);
});

test("a new page slides over the previous one, which is removed afterwards", async () => {
  history.push("/app/settings");
  expect(names()).toEqual(["Dashboard", "Settings"]);
  const [dashboard, settings] = pages() as [HTMLElement, HTMLElement];
  expect(find("[aria-label=Menu]", dashboard)).not.toBeNull();
  expect(find("[aria-label=Back]", settings)).not.toBeNull();
  expect(offset()).toBeCloseTo(1.02);
  goOnToMiddle();
  expect(offset()).toBeCloseTo(0.51);
  expect(dashboard.getBoundingClientRect().left).toBe(0);

  await getTransitionPromise();
  expect(names()).toEqual(["Settings"]);
  expect(offset()).toBe(0);
  expect(document.activeElement?.contains(settings)).toBe(true);
});

test("with Back, the page slides off the previous one", async () => {
  history.push("/app/settings");
  await getTransitionPromise();
  await tap("[aria-label=Back]");
  await expect.poll(names).toEqual(["Dashboard", "Settings"]);
  expect((pages()[0] as HTMLElement).getBoundingClientRect().left).toBe(0);
  await expect.poll(offset).toBeGreaterThan(0.5);
  await expect.poll(names).toEqual(["Dashboard"]);
});

test("`history.goBack` during a transition continues from the current position of the page", async () => {
  history.push("/app/settings");
  goOnToMiddle();
  history.goBack();
  expect(offset()).toBeCloseTo(0.51);
  await getTransitionPromise();
  expect(names()).toEqual(["Dashboard"]);
  expect(offset()).toBe(0);
});

test("during a transition, taps and Back have no effect, and replies of the server are processed later", async () => {
  history.push("/app/settings");
  const wasGuardedAtReply = Store.session?.get("locations").at(0)?.fetch().then(isGuarded);
  const { x, y } = centerOf(find("[aria-label=Menu]") as HTMLElement);
  expect(document.elementFromPoint(x, y)?.className).toBe("screen-guard");
  document.body.dispatchEvent(new KeyboardEvent("keyup", { key: "Escape", bubbles: true }));
  expect(history.location.pathname).toBe("/app/settings");
  expect(await wasGuardedAtReply).toBe(false);
});

test.each([
  {
    behaviour: "a page that replaces another slides in",
    from: "/app/settings",
    navigate: () => history.replace("/app/alerts"),
    expected: ["Settings", "Alerts"],
  },
  {
    behaviour: "a page from the menu slides in",
    from: "/app/settings",
    navigate: () => clearHistoryAndPush("/app/alerts"),
    expected: ["Settings", "Alerts"],
  },
  {
    behaviour: "returning home slides the page off",
    from: "/app/settings",
    navigate: () => clearHistoryAndVirtualPopTo("/app/home"),
    expected: ["Dashboard", "Settings"],
  },
  {
    behaviour: "no transition follows a sign-in",
    from: "/welcome",
    navigate: () => clearHistoryAndPush("/app/home"),
    expected: ["Dashboard"],
  },
] as const)("$behaviour", async ({ from, navigate, expected }) => {
  clearHistoryAndPush(from);
  await getTransitionPromise();
  navigate();
  expect(names()).toEqual(expected);
  await getTransitionPromise();
});

test("the screen accepts taps again after a cancelled transition, and after an error in the new page", async () => {
  history.push("/app/settings");
  for (const slide of document.getAnimations()) slide.cancel();
  await expect.poll(isGuarded).toBe(false);

  vi.spyOn(console, "error").mockReturnValue();
  history.push("/app/buildings");
  await expect.poll(isGuarded).toBe(false);
  vi.restoreAllMocks();
});

test("there is no transition if the user prefers reduced motion", async () => {
  await cdp().send("Emulation.setEmulatedMedia", {
    features: [{ name: "prefers-reduced-motion", value: "reduce" }],
  });
  history.push("/app/settings");
  expect(names()).toEqual(["Settings"]);
  expect(isGuarded()).toBe(false);
  await cdp().send("Emulation.setEmulatedMedia", { features: [] });
});
