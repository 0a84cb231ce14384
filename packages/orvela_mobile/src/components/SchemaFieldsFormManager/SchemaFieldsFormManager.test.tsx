import { SchemaFieldsFormManager } from "orvela_mobile/components/SchemaFieldsFormManager";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Schema } from "orvela_mobile/models/schema";
import { field } from "orvela_mobile/testing/screen";
import type { FieldRecord } from "ov-components/Form";
import { draw } from "ov-components/testing/draw";
import { pressKey } from "ov-components/testing/realInput";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";

type Operations = Parameters<NonNullable<Parameters<typeof SchemaFieldsFormManager>[0]["children"]>>[0];

/** Renders a form and counts the requests to submit it. */
function drawForm(fields: FieldRecord[]) {
  const screen = { submits: 0, form: {} as Operations };
  const schema = new Schema({ fields }, { parse: true });
  const view = () => (
    <SchemaFieldsFormManager schema={schema} onSubmitRequested={() => screen.submits++}>
      {(form) => {
        screen.form = form;
        return form.schemaFieldsForm;
      }}
    </SchemaFieldsFormManager>
  );
  const { element, redraw } = draw(view());
  return { element, screen, redraw: () => redraw(view()) };
}

const name = { name: "name", type: "text", label: "Name", required: true };
const phone = { name: "phone", type: "tel", label: "Phone" };

test("letters typed into the middle of a word stay in order while the form renders again", async () => {
  const { screen, redraw } = drawForm([{ ...name, value: "Lbby" }]);
  const input = field("Name").element() as HTMLInputElement;
  input.focus();
  input.setSelectionRange(1, 1);
  const redrawing = setInterval(redraw, 1);
  await userEvent.keyboard("ooooooooooooooooooooo");
  clearInterval(redrawing);
  redraw();
  expect(input.value).toBe(`L${"o".repeat(21)}bby`);
  expect(input.selectionStart).toBe(22);
  expect(screen.form.getFieldValues()).toEqual({ name: input.value });
});

test.each([
  ["one text field, which browsers submit by themselves", [name]],
  ["two text fields", [name, phone]],
])("Enter submits a form once if it has %s", async (_form, fields) => {
  const { element, screen } = drawForm(fields);
  element.querySelector("input")?.focus();
  await pressKey("Enter");
  expect(screen.submits).toBe(1);
});

test("an empty required field only shows an error after the first attempt to submit, and is scrolled into view", async () => {
  const { element, screen } = drawForm([
    name,
    ...Array.from({ length: 20 }, (_, index) => ({ ...phone, name: `phone ${index}` })),
    { ...name, name: "user[email]", label: "Email" },
  ]);
  expect(element.textContent).not.toContain("required");
  await userEvent.fill(field("Name"), "Lobby");
  expect(screen.form.validateBeforeSubmit()).toMatchObject({ nameOfFirstFieldWithError: "user[email]" });
  await expect.element(field("Email")).toBeInViewport();
  await expect.element(page.getByText("Email is required", { exact: true })).toBeVisible();
});

test("an invalid date that the form has filled in by itself shows no error before submitting", async () => {
  const { screen } = drawForm([name, { name: "start", type: "date", label: "Start", min: "2999-01-01" }]);
  const error = page.getByText("Start is too early", { exact: true });
  await userEvent.fill(field("Name"), "Lobby");
  expect(error.elements()).toEqual([]);
  screen.form.validateBeforeSubmit();
  await expect.element(error).toBeVisible();
});

test("errors from the server are shown at their fields until these change, and other errors as toasts", async () => {
  const toasts: string[] = [];
  Dispatch.on("SHOW_TOAST", (message) => toasts.push(message));
  const { screen } = drawForm([name, phone]);
  screen.form.setServerErrors({
    name: "Name is taken",
    phone: ["Unknown code", "Too short"],
    plan: "No plan",
  });
  const nameInput = field("Name");
  const phoneInput = field("Phone");
  await expect.element(nameInput).toHaveAccessibleDescription("Name is taken");
  await expect.element(phoneInput).toHaveAccessibleDescription("Unknown code");
  expect(toasts).toEqual(["No plan"]);

  await userEvent.fill(nameInput, "Lobby");
  await expect.element(nameInput).toBeValid();
  await expect.element(phoneInput).toBeInvalid();
});

test("a field that becomes hidden returns to its initial value and doesn't prevent submitting", async () => {
  const hideIf = { operator: "one_of", fieldName: "name", argument: ["none"] };
  const { screen } = drawForm([name, { ...phone, required: true, value: "555", hideIf }]);
  await userEvent.fill(field("Phone"), "");
  expect(screen.form.validateBeforeSubmit().errors).toHaveProperty("phone");
  await userEvent.fill(field("Name"), "none");
  expect(field("Phone").elements()).toEqual([]);
  expect(screen.form.validateBeforeSubmit().hasErrors).toBe(false);
  expect(screen.form.getFieldValues()).toEqual({ name: "none", phone: "555" });
});
