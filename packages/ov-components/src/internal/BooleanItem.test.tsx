import { BooleanItem } from "ov-components/internal/BooleanItem";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger } from "ov-components/testing/realInput";
import { sleep } from "ov-components/utils/sleep";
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
  await finger.tap(centerOf(page.getByText("I accept the").element()));
  await sleep(100);
  expect(reports).toEqual([]);
  await finger.tap(centerOf(page.getByRole("checkbox", { name: "I accept the terms" }).element()));
  await expect.poll(() => reports).toEqual([true]);
  expect(window).not.toHaveProperty("hasRun");
});
