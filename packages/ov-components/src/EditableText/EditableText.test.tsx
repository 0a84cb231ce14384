import { EditableText } from "ov-components/EditableText";
import { draw } from "ov-components/testing/draw";
import { finger, painted, pressKey } from "ov-components/testing/realInput";
import { afterTap, tap } from "ov-components/testing/tap";
import { useState } from "react";
import { expect, onTestFinished, test } from "vitest";
import { userEvent } from "vitest/browser";

function Title({ disabled, reports }: { disabled: boolean; reports: string[] }) {
  const [name, setName] = useState("Lobby");
  return (
    <EditableText
      value={name}
      disabled={disabled}
      maxTextLength={8}
      onChange={(text) => {
        reports.push(text);
        setName(text);
      }}
      onEditStart={() => reports.push("(start)")}
      onEditEnd={() => reports.push("(end)")}
    />
  );
}

async function tapTitle({ disabled = false } = {}) {
  const reports: string[] = [];
  const { element } = draw(<Title disabled={disabled} reports={reports} />);
  await tap('[data-component-section="tap-to-edit"]');
  return { element, reports, input: () => element.querySelector("input") };
}

test("a tap selects the whole text, typing replaces it, and Enter ends the edit once", async () => {
  const { element, reports, input } = await tapTitle();
  await userEvent.keyboard("Ki");
  await pressKey("Enter");
  await expect.poll(input).toBeNull();
  expect(element.textContent).toBe("Ki");
  expect(reports).toEqual(["(start)", "K", "Ki", "(end)"]);
});

test("a double tap opens the field as a single one does", async () => {
  const { input } = await tapTitle();
  const { left = 0, top = 0 } = input()?.getBoundingClientRect() ?? {};
  await finger.tap({ x: left + 20, y: top + 18 });
  await afterTap();
  expect(input()).not.toBeNull();
  expect(document.activeElement).toBe(input());
});

test("the text field inherits its text colour and has a transparent background", async () => {
  document.body.style.color = "rgb(255, 255, 255)";
  onTestFinished(() => document.body.removeAttribute("style"));
  const { input } = await tapTitle();
  const { color, backgroundColor } = getComputedStyle(input() as Element);
  expect({ color, backgroundColor }).toEqual({
    color: "rgb(255, 255, 255)",
    backgroundColor: "rgba(0, 0, 0, 0)",
  });
});

test("Enter ends the edit even during text composition, unless it only accepts a suggested word", async () => {
  const { input } = await tapTitle();
  const pressEnter = (keyCode: number) =>
    input()?.dispatchEvent(
      new KeyboardEvent("keydown", { key: "Enter", keyCode, isComposing: true, bubbles: true }),
    );
  pressEnter(229);
  await painted();
  expect(input()).not.toBeNull();
  pressEnter(13);
  await expect.poll(input).toBeNull();
});

test("a tap elsewhere ends the edit, and pasted text is cut to `maxTextLength`", async () => {
  const { reports, input } = await tapTitle();
  document.execCommand("insertText", false, "Conference room");
  await finger.tap({ x: 300, y: 600 });
  await expect.poll(input).toBeNull();
  expect(reports).toEqual(["(start)", "Conferen", "(end)"]);
});

test("a tap on a disabled text doesn't start an edit", async () => {
  const { reports, input } = await tapTitle({ disabled: true });
  expect(input()).toBeNull();
  expect(reports).toEqual([]);
});
