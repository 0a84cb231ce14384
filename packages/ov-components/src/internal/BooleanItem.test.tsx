import { BooleanItem } from "ov-components/internal/BooleanItem";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger } from "ov-components/testing/realInput";
import { afterTap, tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

test("a label with a link runs no scripts and names its checkbox, and a tap on the label changes nothing", async () => {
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

test.each(["toggle", "checkbox"] as const)("a tap next to the %s changes it", async (appearance) => {
  let changes = 0;
  const { element } = draw(
    <div style={{ width: 300, padding: 20 }}>
      <BooleanItem label="Alerts" appearance={appearance} onChange={() => changes++} />
    </div>,
  );
  const { x, y } = centerOf(element.querySelector("[role=checkbox]") as Element);
  const places = [
    { x, y: y - 17 },
    { x, y: y + 17 },
    { x: x - 60, y },
  ];
  for (const [index, place] of places.entries()) {
    await finger.tap(place);
    await afterTap();
    expect(changes).toBe(index + 1);
  }
});
