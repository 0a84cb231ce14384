import { SchemaFieldsFormManager } from "orvela_mobile/components/SchemaFieldsFormManager";
import { SchemaForm } from "orvela_mobile/components/SchemaForm";
import type { SubmittableForm } from "orvela_mobile/components/SubmittableForm";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Schema } from "orvela_mobile/models/schema";
import { field } from "orvela_mobile/testing/screen";
import { draw } from "ov-components/testing/draw";
import { type ComponentType, type Ref, useRef, useState } from "react";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";

interface ScreenProps {
  schema: Schema;
  Form?: ComponentType<{ ref: Ref<SubmittableForm>; schema: Schema }>;
}

function Screen({ schema, Form = SchemaForm }: ScreenProps) {
  const form = useRef<SubmittableForm>(null);
  const [isSent, setIsSent] = useState(false);
  return (
    <>
      <Form ref={form} schema={schema} />
      <button type="button" onClick={() => setIsSent(form.current?.prepareSubmit() ?? false)}>
        {isSent ? "Sent" : "Send"}
      </button>
    </>
  );
}

test("the schema contains what the user enters, and a server's error disappears when its field changes", async () => {
  const toasts: string[] = [];
  Dispatch.on("SHOW_TOAST", (message) => toasts.push(message));
  const schema = new Schema(
    {
      fields: [
        { name: "name", type: "text", label: "Name", required: true, value: "Lobby" },
        { name: "code", type: "text", label: "Code", required: true },
        { name: "day", type: "date", label: "Day" },
      ],
      serverErrors: { name: "Name is taken", day: ["Too late"], plan: "No plan" },
    },
    { parse: true },
  );
  draw(<Screen schema={schema} />);
  const nameInput = field("Name");
  await expect.element(nameInput).toBeValid();
  expect(toasts).toEqual(["No plan"]);

  await userEvent.click(page.getByRole("button", { name: "Send" }));
  await expect.element(nameInput).toHaveAccessibleDescription("Name is taken");
  await expect.element(page.getByLabelText("Day")).toHaveAccessibleDescription("Too late");
  await expect.element(page.getByText("Code is required", { exact: true })).toBeVisible();

  await userEvent.fill(nameInput, "Lobby 2");
  await userEvent.fill(field("Code"), "4711");
  await userEvent.fill(page.getByLabelText("Day"), "2026-04-01");
  await userEvent.click(page.getByRole("button", { name: "Send" }));
  await expect.element(page.getByRole("button", { name: "Sent" })).toBeVisible();
  expect([schema.get("name"), schema.get("code"), schema.get("day")]).toEqual([
    "Lobby 2",
    "4711",
    "2026-04-01",
  ]);
});

test.each([
  ["SchemaForm", SchemaForm],
  ["SchemaFieldsFormManager", SchemaFieldsFormManager],
])("%s: error messages contain the label of a field without its HTML", async (_, Form) => {
  const label = 'I accept the <a href="https://orvela.example">terms</a>';
  const fields = [{ name: "terms", type: "boolean", required: true, labelHasLink: true, label }];
  draw(<Screen Form={Form} schema={new Schema({ fields }, { parse: true })} />);
  await userEvent.click(page.getByRole("button", { name: "Send" }));
  await expect.element(page.getByText("I accept the terms is required", { exact: true })).toBeVisible();
});

test("a field can have the name `constructor` or `toString`", async () => {
  const names = ["constructor", "toString"];
  const fields = names.map((name) => ({ name, type: "text", label: name, required: name === "toString" }));
  draw(<Screen schema={new Schema({ fields }, { parse: true })} />);
  await userEvent.click(page.getByRole("button", { name: "Send" }));
  await expect.element(page.getByText("toString is required", { exact: true })).toBeVisible();
  await userEvent.fill(field("toString"), "x");
  await userEvent.click(page.getByRole("button", { name: "Send" }));
  await expect.element(page.getByRole("button", { name: "Sent" })).toBeVisible();
});

test.each([
  ["null", null],
  ["a record", { en: "Text" }],
])(
  "the fields of a form are shown even if the server sends %s instead of their texts and options",
  async (_, odd) => {
    const rules = { min: 0, max: 9, requiredMessage: odd, display: odd };
    const parts = { options: odd, step_values: odd, ranges: odd, minButton: odd, infoText: odd };
    const types = ["select", "multi", "range", "color", "date", "boolean", "setpoints"];
    const fields = types.map((type) => ({
      ...rules,
      ...parts,
      type,
      name: type,
      label: `My ${type}`,
      required: true,
    }));
    const odds = [null, { ...fields[0], name: odd }, { ...fields[0], name: "unnamed", label: odd }];
    draw(<Screen schema={new Schema({ fields: [...odds, ...fields] }, { parse: true })} />);
    await userEvent.click(page.getByRole("button", { name: "Send" }));
    await expect.element(page.getByText("My select is required", { exact: true })).toBeVisible();
    const shown = [...document.querySelectorAll<HTMLElement>("[data-field-name]")];
    expect(shown.map((field) => field.dataset.fieldName)).toEqual(["unnamed", ...types]);
  },
);
