import { validateFields } from "orvela_mobile/validateFields";
import type { FieldRecord } from "ov-components/Form";
import { expect, test } from "vitest";

const email = { name: "email", type: "email", label: "Email", required: true, patternType: "email" };
const date = { name: "day", type: "date", label: "Day", min: "2026-05-01", max: "2026-05-31" };
const count = { name: "count", type: "number", min: 10 };
const name = { name: "name", type: "text" };

const cases: [behaviour: string, field: FieldRecord, value: unknown, messages: string[]][] = [
  [
    "an empty field collects what is wrong with it, the missing value first",
    { ...email, minLength: 6 },
    "",
    ["Email is required", "Email is invalid", "Email must be at least 6 characters"],
  ],
  ["a whole address passes", email, "lobby@example.com", []],
  ["a domain alone doesn't", email, "example.com", ["Email is invalid"]],
  ["the server's own words come first", { ...email, message: "Whose?" }, " ", ["Whose?", "Whose?"]],
  ["an optional field may stay empty", { ...name, minLength: 3 }, "", []],
  ["but blanks are checked", { ...name, minLength: 3 }, " ", ["name must be at least 3 characters"]],
  ["too long", { ...name, maxLength: 3 }, "Lobby", ["name must be 3 characters or fewer"]],
  ["a broken pattern stops nobody", { ...name, pattern: "(" }, "Lobby", []],
  ["unticked", { ...name, type: "boolean", required: true }, false, ["name is required"]],
  [
    "the placeholder is no choice",
    { ...name, type: "select", required: true },
    "_default",
    ["name is required"],
  ],
  ["no option ticked", { ...name, type: "multi", required: true }, [], ["name is required"]],
  ["a number below the least", count, 5, ["count must be at least 10"]],
  ["a typed number is left to the server", count, "5", []],
  ["the first day still counts", date, "2026-05-01", []],
  ["the day before doesn't", date, "2026-04-30", ["Day is too early"]],
  ["nor the day after the last", date, "2026-06-01", ["Day is too late"]],
];

test.each(cases)("%s", (_behaviour, field, value, messages) => {
  const { errors } = validateFields([field], { [field.name]: value }, { validateUnsetFields: false });
  expect(errors[field.name] ?? []).toEqual(messages);
});

test("a repeated password must be the same, even if one of the two is empty", () => {
  const password = { name: "password", type: "password", label: "Password" };
  const repeated = { name: "again", type: "password", label: "Confirmation", equalTo: "password" };
  const result = validateFields([password, repeated], { password: "secret" }, { validateUnsetFields: true });
  expect(result.errors).toEqual({ again: ["Confirmation does not match"] });
});

test("a field that depends on a value is only validated while the form contains this value", () => {
  const mode = { name: "mode", type: "select", value: "custom" };
  const detail = { name: "detail", type: "text", required: true, dependency: "custom" };
  const check = (values: object) =>
    validateFields([mode, detail], { ...values }, { validateUnsetFields: true }).nameOfFirstFieldWithError;
  expect(check({})).toBe("detail");
  expect(check({ mode: "plain" })).toBeNull();
  Object.assign(detail, { dependency: undefined, hideIf: { operator: "one_of", fieldName: "mode" } });
  expect(check({})).toBe("detail");
});
