import { BackButtonListener, BackButtonResponder } from "ov-components/BackButtonResponder";
import { Dialog } from "ov-components/Dialog";
import { DialogButton } from "ov-components/Dialog/DialogButton";
import { DialogMessage } from "ov-components/Dialog/DialogMessage";
import { draw } from "ov-components/testing/draw";
import { finger, pressKey } from "ov-components/testing/realInput";
import { afterTap, tap } from "ov-components/testing/tap";
import { type EnqueueRef, setImplementation } from "ov-components/utils/enqueueIn";
import { sleep } from "ov-components/utils/sleep";
import { type FormEvent, useState } from "react";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";

const find = (selector: string) => document.querySelector(selector) as HTMLElement;

beforeEach(() => {
  const listener = new BackButtonListener();
  BackButtonListener.setSingleton(listener);
  listener.startListening();
  return () => listener.stopListening();
});

test("a tap beside a dialog or on its close button calls `onTapBackground`, a tap in the dialog doesn't", async () => {
  const onTapBackground = vi.fn();
  draw(
    <Dialog open onTapBackground={onTapBackground}>
      <div style={{ width: 200, height: 100 }}>Apply?</div>
    </Dialog>,
  );

  await tap('[data-component-name="Dialog"]');
  expect(onTapBackground).toHaveBeenCalledTimes(0);

  await tap('[aria-label="close dialog"]');
  expect(onTapBackground).toHaveBeenCalledTimes(1);

  await finger.tap({ x: 20, y: 20 });
  await afterTap();
  expect(onTapBackground).toHaveBeenCalledTimes(2);
});

test("the buttons of a dialog stay on the screen, even under a very long message", () => {
  draw(
    <Dialog open>
      <DialogMessage message={"The thermostat takes its new settings. ".repeat(100)}>
        <DialogButton onTap={() => {}}>OK</DialogButton>
      </DialogMessage>
    </Dialog>,
  );
  const { top, bottom } = find('[data-component-name="Button"]').getBoundingClientRect();
  expect(top).toBeGreaterThan(0);
  expect(bottom).toBeLessThan(innerHeight);
});

test("Escape closes the topmost dialog that can be closed, and is handled by the page if there is no dialog", async () => {
  const pressed: string[] = [];
  const answer = (name: string) => () => {
    pressed.push(name);
    return { handled: true };
  };
  const page = <BackButtonResponder key="page" onPressed={answer("page")} />;
  const older = <Dialog key="older" open onRequestClose={answer("older")} />;
  const newer = <Dialog key="newer" open onRequestClose={answer("newer")} />;
  const { redraw } = draw([older, newer]);
  // Mounts the page while the dialogs above it are already open, as the app does after a lost connection.
  redraw([page, older, newer]);

  await pressKey("Escape");
  redraw([page, older, <Dialog key="newer" open />]);
  await pressKey("Escape");
  redraw([page]);
  await pressKey("Escape");

  expect(pressed).toEqual(["newer", "older", "page"]);
});

/** Throws an error if `name` is empty. */
const Initial = ({ name }: { name: string }) => name[0].toUpperCase();

test("a dialog whose content throws an error doesn't block the page, and opens once the content can be rendered", async () => {
  const onFailure = vi.fn();
  addEventListener("error", onFailure);
  const drawPage = (name: string) => (
    <>
      <button type="button">Lobby</button>
      <Dialog open onRequestClose={() => {}}>
        <Initial name={name} />
      </Dialog>
    </>
  );
  const isPageInUse = () => !find("button").closest("[inert]");
  const getDialog = () => find('[data-component-name="Dialog"]')?.textContent;

  const { redraw } = draw(drawPage(""));
  expect([isPageInUse(), getDialog()]).toEqual([true, undefined]);
  redraw(drawPage("stock room"));
  expect([isPageInUse(), getDialog()]).toEqual([false, "S"]);
  redraw(drawPage(""));
  expect([isPageInUse(), getDialog()]).toEqual([true, undefined]);
  await sleep(0);
  removeEventListener("error", onFailure);
  expect(onFailure).toHaveBeenCalledTimes(2);
});

function NamePrompt({ onSubmit }: { onSubmit: (form: string) => void }) {
  const [name, setName] = useState("Loby");
  const submitDialog = (event: FormEvent) => {
    event.preventDefault();
    onSubmit("dialog");
  };
  return (
    <form onSubmit={() => onSubmit("page")}>
      <Dialog open noFocusOnOpen>
        <form onSubmit={submitDialog}>
          <input aria-label="Name" value={name} onChange={({ target }) => setName(target.value)} />
        </form>
      </Dialog>
    </form>
  );
}

test("a field in a dialog keeps its caret if the page stores its value, and Enter submits only the dialog's form", async () => {
  const onSubmit = vi.fn();
  draw(<NamePrompt onSubmit={onSubmit} />);
  const input = find("input") as HTMLInputElement;

  input.focus();
  input.setSelectionRange(2, 2);
  await userEvent.keyboard("b");
  expect([input.value, input.selectionStart]).toEqual(["Lobby", 3]);

  await userEvent.keyboard("{Enter}");
  expect(onSubmit.mock.calls).toEqual([["dialog"]]);
});

test("opening a dialog 150 times leaks no elements, listeners or timers, and it takes the focus each time", async () => {
  const consoleSpies = [vi.spyOn(console, "error"), vi.spyOn(console, "warn")];
  const openDialog = <Dialog open onTapBackground={() => {}} onRequestClose={() => ({ handled: true })} />;
  const { redraw } = draw(openDialog);
  redraw(<Dialog />);
  await sleep(0);
  const pageBefore = document.documentElement.outerHTML;
  const listeners = countPageListeners();
  const timers = countTimers();

  for (let opening = 0; opening < 150; opening++) {
    redraw(openDialog);
    await sleep(0);
    expect(document.activeElement).toBe(find('[data-component-name="Dialog"]'));
    redraw(<Dialog />);
  }
  await sleep(0);

  expect(document.documentElement.outerHTML).toBe(pageBefore);
  expect({ listeners: listeners(), timers: timers() }).toEqual({ listeners: 0, timers: 0 });
  for (const spy of consoleSpies) expect(spy).not.toHaveBeenCalled();
});

/** Returns a function that counts the listeners added to the page since this call. */
function countPageListeners() {
  const spies = [window, document, document.body].map((target: EventTarget) => ({
    added: vi.spyOn(target, "addEventListener"),
    removed: vi.spyOn(target, "removeEventListener"),
  }));
  return () =>
    spies.reduce(
      (count, { added, removed }) => count + added.mock.calls.length - removed.mock.calls.length,
      0,
    );
}

/** Returns a function that counts the pending timers started since this call. */
function countTimers() {
  const waiting = new Set<EnqueueRef>();
  setImplementation({
    enqueue(func, ms) {
      const timer = setTimeout(() => {
        waiting.delete(timer);
        func();
      }, ms);
      waiting.add(timer);
      return timer;
    },
    cancel(timer) {
      waiting.delete(timer);
      clearTimeout(timer as number);
    },
  });
  return () => waiting.size;
}
