import { BooleanItem } from "ov-components/internal/BooleanItem";
import { draw } from "ov-components/testing/draw";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

test("a label with a link runs nothing, names the control, and only the control switches", async () => {
  const reports: boolean[] = [];
  draw(
    <BooleanItem
      labelHasLink
      label={
        'I accept the <a href="https://example.com">terms</a><img src="x" onerror="window.hasRun = true">'
      }
      appearance="checkbox"
      onChange={(value) => reports.push(value)}
    />,
  );
  await tap(page.getByText("I accept the"));
  expect(reports).toEqual([]);
  await tap(page.getByRole("checkbox", { name: "I accept the terms" }));
  expect(reports).toEqual([true]);
  expect(window).not.toHaveProperty("hasRun");
});
