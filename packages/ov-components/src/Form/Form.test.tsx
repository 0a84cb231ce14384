import { type FieldRecord, Form } from "ov-components/Form";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { useState } from "react";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";

function Screen({ fields, reports }: { fields: FieldRecord[]; reports: unknown[] }) {
  const [values, setValues] = useState<Record<string, unknown>>({});
  return (
    <Form
      fields={fields.map((field) => ({ ...field, value: values[field.name] ?? field.value }))}
      onChange={(name, value) => {
        reports.push([name, value]);
        setValues((current) => ({ ...current, [name]: value }));
      }}
    />
  );
}

function drawForm(...fields: FieldRecord[]) {
  const reports: unknown[] = [];
  const { element } = draw(<Screen fields={fields} reports={reports} />);
  return { element, reports };
}

test("options are reported in the order in which they were ticked, and the group's checkbox clears or ticks them all", async () => {
  const options = ["Lobby", "Office", "Store"].map((label, index) => ({ label, value: index }));
  const { reports } = drawForm({ name: "rooms", type: "multi", label: "Rooms", options });
  await tap(page.getByText("Store", { exact: true }));
  await tap('[data-component-name="Item"] [data-component-name="Checkbox"]');
  const group = page.getByRole("checkbox", { name: "Rooms" });
  await expect.element(group).toBePartiallyChecked();
  await tap(group);
  await expect.element(group).not.toBeChecked();
  await tap(group);
  await expect.element(group).toBeChecked();
  expect(reports.map((report) => (report as unknown[])[1])).toEqual([[2], [2, 0], [], [0, 1, 2]]);
});

test("the button that shows or hides a password is named after what a tap does, and has no `aria-pressed`", async () => {
  drawForm({ name: "password", type: "password", label: "Password" });
  for (const name of ["Show password", "Hide password"]) {
    const eye = page.getByRole("button", { name });
    await expect.element(eye).not.toHaveAttribute("aria-pressed");
    await tap(eye);
  }
});

test("date and time fields start with the current date and time, unless the server sends a value or `no value`", async () => {
  const { reports } = drawForm(
    { name: "day", type: "date", label: "Day" },
    { name: "time", type: "time", label: "Time" },
    { name: "end", type: "date", label: "End", value: "no value" },
    { name: "kept", type: "date", label: "Kept", value: "2026-05-01" },
  );
  const now = new Date();
  const two = (part: number) => String(part).padStart(2, "0");
  const today = `${now.getFullYear()}-${two(now.getMonth() + 1)}-${two(now.getDate())}`;
  expect(reports).toEqual([
    ["day", today],
    ["time", expect.stringMatching(/^\d\d:\d\d$/)],
    ["end", ""],
  ]);
  const day = page.getByLabelText("Day");
  await expect.element(day).toHaveValue(today);
  // The clear button of iOS resets the field to its `defaultValue`, which must therefore be empty.
  expect((day.element() as HTMLInputElement).defaultValue).toBe("");
  await userEvent.fill(day, "");
  expect(reports.at(-1)).toEqual(["day", ""]);
  await expect.element(day).toHaveValue("");
});

test("scrolling the page over a slider doesn't change the slider's value", async () => {
  const { element, reports } = drawForm({
    name: "speed",
    type: "range",
    label: "Speed",
    min: 0,
    max: 10,
    value: 2,
    stepValues: { 2: "Low" },
    display: { postfix: "!" },
  });
  element.style.height = "3000px";
  expect(element.textContent).toContain("Low!");
  const { x, y } = centerOf(element.querySelector('[data-component-name="Slider"]') as Element);
  await finger.scroll({ x: x + 80, y }, 60);
  await expect.poll(() => window.scrollY).toBeGreaterThan(0);
  expect([undefined, 2]).toContain((reports.at(-1) as unknown[] | undefined)?.[1]);
  expect(element.textContent).toContain("Low!");
});
