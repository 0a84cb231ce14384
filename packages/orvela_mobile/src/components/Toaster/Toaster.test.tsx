import "orvela_mobile/flux_like/action_handlers/all";
import { endRun } from "orvela_mobile/endRun";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { resetStore, setValueAtPath } from "orvela_mobile/flux_like/store";
import { AppState } from "orvela_mobile/models/app_state";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { Dialog } from "ov-components/Dialog";
import { DialogButton } from "ov-components/Dialog/DialogButton";
import { DialogMessage } from "ov-components/Dialog/DialogMessage";
import { controlTimers } from "ov-components/testing/controlTimers";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger, painted } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { expect, onTestFinished, test } from "vitest";
import { addMessage, Toaster } from "./index";

const pass = controlTimers();
const shown = () => [...document.querySelectorAll<HTMLElement>("[data-component-name=ToastMsg]")];
const texts = () => shown().map((toast) => toast.querySelector("span")?.textContent);
const LONG = "The thermostat in the lobby could not be reached again.";

test("a message without a mounted `Toaster` is an error", () => {
  expect(() => addMessage("Saved.")).toThrow("Attempted to show a toast message without a Toaster mounted");
});

test('short messages disappear by themselves, but long ones and "did not respond" must be dismissed', async () => {
  draw(<Toaster />);
  addMessage("");
  addMessage("Saved.");
  addMessage(LONG);
  addMessage("DEVICE DID NOT RESPOND.");
  await expect.poll(texts).toEqual(["Saved.", LONG, "DEVICE DID NOT RESPOND."]);
  pass(3000);
  expect(shown()).toHaveLength(3);
  pass(500);
  await expect.poll(texts).toEqual([LONG, "DEVICE DID NOT RESPOND."]);

  await tap(shown()[0].querySelector("button") as Element);
  await expect.poll(texts).toEqual(["DEVICE DID NOT RESPOND."]);
});

test("a message that is longer than the screen can be read from its beginning", async () => {
  draw(<Toaster />);
  addMessage(LONG.repeat(60));
  await expect.poll(() => shown()[0]?.getBoundingClientRect().top).toBeGreaterThan(0);
  expect(shown()[0].offsetHeight).toBeLessThan(window.innerHeight);
});

test("a message doesn't cover the button of a long dialog", async () => {
  draw(<Toaster />);
  draw(
    <Dialog open>
      <DialogMessage message={LONG.repeat(60)}>
        <DialogButton onTap={() => {}}>OK</DialogButton>
      </DialogMessage>
    </Dialog>,
  );
  addMessage(LONG);
  await expect.poll(texts).toEqual([LONG]);
  await Promise.all(document.getAnimations().map(({ finished }) => finished));
  const button = document.querySelector("[data-component-name=Dialog] button") as Element;
  const { x, y } = centerOf(button);
  expect(button.contains(document.elementFromPoint(x, y))).toBe(true);
});

test("a repeated message is only shown once", async () => {
  draw(<Toaster />);
  for (const message of ["Busy.", LONG, "Busy.", LONG, "Busy.", "Saved."]) addMessage(message);
  await expect.poll(texts).toEqual([LONG, "Busy.", "Saved."]);
  pass(3000);
  addMessage("Busy.");
  pass(500);
  await expect.poll(texts).toEqual([LONG, "Busy."]);
});

test("a message that is repeated while it disappears stays, and is never shown twice", async () => {
  draw(<Toaster />);
  addMessage("Busy.");
  await expect.poll(texts).toEqual(["Busy."]);
  pass(3250);
  for (const _time of [1, 2, 3]) {
    addMessage("Busy.");
    await painted();
    expect(texts()).toEqual(["Busy."]);
  }
  pass(400);
  await Promise.all(document.getAnimations().map(({ finished }) => finished));
  expect(shown()[0].getBoundingClientRect().left).toBeGreaterThanOrEqual(0);
  expect(texts()).toEqual(["Busy."]);
});

test("`HIDE_TOAST` removes a message", async () => {
  draw(<Toaster />);
  addMessage(LONG);
  addMessage("DEVICE DID NOT RESPOND.");
  Dispatch("HIDE_TOAST", LONG);
  pass(400);
  await expect.poll(texts).toEqual(["DEVICE DID NOT RESPOND."]);
});

test("messages disappear when the session of a user ends", async () => {
  draw(<Toaster />);
  for (const _user of [1, 2]) {
    addMessage(LONG);
    await expect.poll(texts).toEqual([LONG]);
    endRun();
    pass(400);
    await expect.poll(texts).toEqual([]);
  }
});

test("messages about the account are hidden while the app is locked, and shown afterwards", async () => {
  draw(<Toaster />);
  LocalSettings.setMobileIdAndApiKey("7", "key");
  setValueAtPath("appState", new AppState());
  onTestFinished(() => {
    LocalSettings.clear();
    resetStore();
  });
  addMessage("The Front Door is open.");
  await expect.poll(texts).toEqual(["The Front Door is open."]);

  setValueAtPath("appState.userAuthenticated", false);
  await painted();
  expect(texts()).toEqual([]);
  Dispatch("SERVERSIDE_ERROR_OCCURRED", [{ errorMessage: "The Back Door is open." }]);
  addMessage("Invalid PIN.");
  await expect.poll(texts).toEqual(["Invalid PIN."]);

  setValueAtPath("appState.userAuthenticated", true);
  await expect.poll(texts).toEqual(["The Front Door is open.", "The Back Door is open.", "Invalid PIN."]);
});

test("a missing capital letter or full stop is added to a message, and reported", async () => {
  draw(<Toaster />);
  ErrorReporter.reset();
  for (const message of ["saved", "Saved!", "état inconnu "]) addMessage(message);
  await expect.poll(texts).toEqual(["Saved.", "Saved!", "état inconnu ."]);
  expect(ErrorReporter.reports.map(({ extra }) => extra?.displayedText)).toEqual([
    "Saved.",
    "état inconnu .",
  ]);
});

test.each([
  ["a swipe to the right removes a message", 81, 0],
  ["a swipe to the left removes a message", -81, 0],
  ["a short swipe doesn't remove a message", 80, 1],
])("%s", async (_behaviour, distance, left) => {
  draw(<Toaster />);
  addMessage(LONG);
  await expect.poll(shown).toHaveLength(1);
  await Promise.all(document.getAnimations().map(({ finished }) => finished));
  const { x, y } = centerOf(shown()[0]);
  await finger.down({ x, y });
  for (const part of [0.25, 0.5, 0.75, 1]) await finger.move({ x: x + distance * part, y });
  await finger.up();
  pass(400);
  await painted();
  await expect.poll(shown).toHaveLength(left);
});
