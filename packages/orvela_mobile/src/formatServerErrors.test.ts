import { beforeEach, expect, test } from "vitest";
import { ErrorReporter } from "./error_reporter";
import { formatServerErrors } from "./formatServerErrors";

beforeEach(() => ErrorReporter.reset());

test.each([
  ["a text", "No.", [{ errorMessage: "No." }]],
  ["texts", ["One", "Two"], [{ errorMessage: "One" }, { errorMessage: "Two" }]],
  [
    "a record with a message",
    [{ message: "Taken", attribute: "name", code: 4 }],
    [{ errorMessage: "Taken", attribute: "name", code: 4 }],
  ],
  ["a record with both texts", [{ message: "Raw", errorMessage: "Nice" }], [{ errorMessage: "Nice" }]],
])("`formatServerErrors` accepts %s", (_shape, errors, expected) => {
  expect(formatServerErrors(errors)).toEqual(expected);
  expect(ErrorReporter.reports).toEqual([]);
});

test.each([
  ["an undefined value", undefined, [], [undefined]],
  ["a map of fields", { name: "Taken" }, [], [{ name: "Taken" }]],
  ["odd entries in a list", ["One", 2, null, { code: 3 }], [{ errorMessage: "One" }], [2, null, { code: 3 }]],
])("`formatServerErrors` ignores and reports %s", (_shape, errors, expected, reported) => {
  expect(formatServerErrors(errors, "reply")).toEqual(expected);
  expect(ErrorReporter.reports.map(({ extra }) => extra)).toEqual(
    reported.map((providedError) => ({ providedError, context: "reply" })),
  );
});
