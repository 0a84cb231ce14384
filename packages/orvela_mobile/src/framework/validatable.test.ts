import { ErrorReporter } from "orvela_mobile/error_reporter";
import { expect, test } from "vitest";
import { type Rule, type Rules, VALIDATION_PATTERNS, validateAttributes } from "./validatable";

const getMessages = (rule: Rule, value: unknown) =>
  validateAttributes({}, { code: rule }, { code: value }).errors?.code ?? [];

test.each<[Rule, unknown, string[]]>([
  [{ required: true, label: "Name" }, "   ", ["Name is required"]],
  [{ required: true, label: "Name", requiredMessage: "Who?" }, undefined, ["Who?"]],
  [{ required: true, type: "boolean" }, false, ["code is required"]],
  [{ required: true }, false, []],
  [{ required: true }, [], []],
  [{ patternType: "number", minLength: 3 }, "", []],
  [{ patternType: "number" }, "abc1", []],
  [{ patternType: "number", message: "Digits, please" }, "abc", ["Digits, please"]],
  [{ patternType: "unknown" }, "abc", []],
  [{ patternType: "constructor" }, "abc", []],
  [{ required: true, type: "select", label: "Kind" }, "_default", ["Kind is required"]],
  [
    { pattern: "^a", maxLength: 3, errorLabel: "Code", label: "x" },
    "bcde",
    ["Code is invalid", "Code must be 3 characters or fewer"],
  ],
  [{ length: 4 }, 1234, ["code must be 4 characters"]],
  [{ maxLength: 3 }, 12345, []],
  [{ minLength: 8, label: "Code" }, "abc", ["Code must be at least 8 characters"]],
  [{ min: 5 }, "3", ["code must be at least 5"]],
  [{ min: 5, max: "1" }, "abc", []],
  [{ max: 10, label: "Count" }, 12, ["Count cannot be greater than 10"]],
  [{ fn: (value: string) => value === "no" && "Not no", required: true }, "no", ["Not no"]],
])("with the rule %j, the value %j causes the messages %j", (rule, value, messages) => {
  expect(getMessages(rule, value)).toEqual(messages);
});

test("an invalid pattern from the server is ignored", () => {
  ErrorReporter.reset();
  expect(getMessages({ pattern: "(", maxLength: 1 }, "ab")).toEqual(["code must be 1 characters or fewer"]);
  expect(ErrorReporter.reports).toHaveLength(1);
});

test("a password and its repetition are validated together", () => {
  const rules: Rules = {
    password: { required: true },
    repetition: { equalTo: "password", label: "Repetition" },
    "address.city": { required: true, label: "City" },
  };
  const values = { password: "secret", repetition: "" };
  const { errors, validated } = validateAttributes({}, rules, values, "password");
  expect(errors).toEqual({ repetition: ["Repetition does not match"] });
  expect([...validated]).toEqual(["password", "repetition"]);

  const select = (validateOnly: unknown) => [
    ...validateAttributes({}, rules, values, validateOnly).validated,
  ];
  expect(select(/city/)).toEqual(["address.city"]);
  expect(select(["address.city"])).toEqual(["address.city"]);
  expect(select((name: string) => name.startsWith("a"))).toEqual(["address.city"]);
  expect(select(null)).toHaveLength(3);
  for (const address of [{ address: { city: "Rome" } }, { "address.city": "Rome" }]) {
    expect(validateAttributes({}, rules, { ...values, ...address }, /city/).errors).toBeNull();
  }
});

test.each([
  ["postal", ["K1A 0B1", "k1a-0b1", "12345", "12345 - 6789"], ["D1A 0B1", "1234"]],
  ["email", ["o'neil+x@mail.example.com"], ["a@b", "a b@mail.com", "a@.com"]],
])("the pattern for %s", (name, accepted, refused) => {
  const pattern = VALIDATION_PATTERNS[name];
  expect(accepted.filter((text) => !pattern.test(text))).toEqual([]);
  expect(refused.filter((text) => pattern.test(text))).toEqual([]);
});
