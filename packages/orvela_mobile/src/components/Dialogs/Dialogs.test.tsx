import { BackButtonListener } from "ov-components/BackButtonResponder";
import { pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { useEffect } from "react";
import { afterEach, beforeAll, expect, test } from "vitest";
import { showAlertDialog } from "./AlertDialog";
import { showConfirmationDialog } from "./ConfirmationDialog";
import { closeAllDestroyableDialogs, closeDialog, renderInDestroyableRoot } from "./renderInDestroyableRoot";

const dialogs = () => [...document.querySelectorAll<HTMLElement>("[data-component-name=Dialog]")];
const texts = () => dialogs().map((dialog) => dialog.textContent);
const buttons = () =>
  dialogs()
    .flatMap((dialog) => [...dialog.querySelectorAll("[data-component-name=Button]")])
    .filter((button) => button.textContent);

beforeAll(() => {
  const listener = new BackButtonListener();
  BackButtonListener.setSingleton(listener);
  listener.startListening();
});
afterEach(closeAllDestroyableDialogs);

test.each([
  ['the emphasised button is "OK"', {}, ["Cancel", "OK"]],
  ['with `cancelByDefault`, the emphasised button is "Cancel"', { cancelByDefault: true }, ["OK", "Cancel"]],
  ['an empty button text is replaced by "OK"', { confirmButtonText: "" }, ["Cancel", "OK"]],
])("%s", (_behaviour, options, expectedTexts) => {
  showConfirmationDialog({ message: "Delete?", ...options });
  expect(buttons().map((button) => button.textContent)).toEqual(expectedTexts);
});

test("a confirmation closes before `onConfirm` is called, which can open a new dialog with the same key", async () => {
  const askToApply = () => showAlertDialog({ message: "Applied." }, "apply");
  showConfirmationDialog({ message: "Apply to others?", onConfirm: askToApply }, "apply");
  await tap(buttons()[1]);
  await expect.poll(texts).toEqual([expect.stringContaining("Applied.")]);
});

test("Back closes the dialog below if the newest dialog can't be closed with Back", async () => {
  const heard: string[] = [];
  showAlertDialog({ message: "Old", onDismiss: () => heard.push("old") });
  showConfirmationDialog({ message: "New", cancelOnRequestClose: false });
  await pressKey("Escape");
  expect(heard).toEqual(["old"]);
  await expect.poll(texts).toEqual([expect.stringContaining("New")]);
});

test("opening a second dialog with the same key is an error, and so is closing one that isn't open", async () => {
  showAlertDialog({ message: "First" }, "permission");
  expect(() => showAlertDialog({ message: "Second" }, "permission")).toThrow(
    "key 'permission' that already exists",
  );
  closeDialog("permission");
  expect(() => closeDialog("permission")).toThrow("key 'permission' that does not exist");
  showAlertDialog({ message: "Second" }, "permission");
  await expect.poll(texts).toEqual([expect.stringContaining("Second")]);
});

function ClosesItself({ close }: { close: () => void }) {
  useEffect(close, [close]);
  return null;
}

function Broken(): never {
  throw new Error("broken");
}

test("a dialog that closes or throws an error while it renders is removed from the document", () => {
  const elements = document.body.childElementCount;
  renderInDestroyableRoot((destroy) => <ClosesItself close={destroy} />, "short");
  expect(() => renderInDestroyableRoot(() => <Broken />, "broken")).toThrow("broken");
  expect(document.body.childElementCount).toBe(elements);
  for (const key of ["short", "broken"]) expect(() => closeDialog(key)).toThrow("does not exist");
});
