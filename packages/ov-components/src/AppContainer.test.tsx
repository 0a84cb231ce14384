import { AppContainer } from "ov-components/AppContainer";
import { BackButtonListener, BackButtonResponder } from "ov-components/BackButtonResponder";
import { draw } from "ov-components/testing/draw";
import { pressKey } from "ov-components/testing/realInput";
import { beforeEach, expect, test } from "vitest";
import { page } from "vitest/browser";

const pressed: string[] = [];
const answer = (name: string) => () => {
  pressed.push(name);
  return { handled: true };
};

beforeEach(() => {
  pressed.length = 0;
  const listener = new BackButtonListener();
  BackButtonListener.setSingleton(listener);
  listener.startListening();
  return () => listener.stopListening();
});

function Frame({ isMenuOpen = false, isVideoPlaying = false, hasPage = true }) {
  return (
    <AppContainer
      isDrawerRequested={isMenuOpen}
      fullscreen={isVideoPlaying}
      onDrawerClose={answer("drawer")}
      drawerChildren="Menu"
    >
      {hasPage && <BackButtonResponder onPressed={answer("page")} />}
      <button type="button">Open the menu</button>
    </AppContainer>
  );
}

test("the Back button closes the menu if it is open, and is otherwise handled by the page", async () => {
  await page.viewport(390, 844);
  const { redraw } = draw(<Frame />);
  await pressKey("Escape");
  redraw(<Frame isMenuOpen hasPage={false} />);
  redraw(<Frame isMenuOpen />);
  await pressKey("Escape");
  expect(pressed).toEqual(["page", "drawer"]);
});

test("the Back button reaches a docked menu only if no page handles it, also after a rotation and a fullscreen video", async () => {
  await page.viewport(390, 844);
  const { element, redraw } = draw(<Frame />);
  const isLarge = () => element.querySelector("[data-app-is-large]")?.getAttribute("data-app-is-large");
  expect(isLarge()).toBe("false");

  await page.viewport(801, 600);
  await expect.poll(isLarge).toBe("true");
  redraw(<Frame isVideoPlaying />);
  redraw(<Frame />);
  await pressKey("Escape");
  expect(pressed).toEqual(["page"]);

  redraw(<Frame hasPage={false} />);
  await pressKey("Escape");
  expect(pressed).toEqual(["page", "drawer"]);
});

test("an open menu keeps the keyboard focus, and returns it when the menu closes", async () => {
  await page.viewport(390, 844);
  const { element, redraw } = draw(<Frame />);
  const opener = element.querySelector("button") as HTMLElement;
  opener.focus();
  redraw(<Frame isMenuOpen />);
  const menu = element.querySelector("[aria-hidden] [tabindex]") as HTMLElement;
  await expect.poll(() => document.activeElement).toBe(menu);
  await pressKey("Tab");
  expect(document.activeElement).not.toBe(opener);

  redraw(<Frame />);
  expect(menu.firstElementChild?.matches("[inert]")).toBe(true);
  await expect.poll(() => document.activeElement).toBe(opener);
});
