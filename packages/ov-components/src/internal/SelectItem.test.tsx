import { SelectItem } from "ov-components/internal/SelectItem";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger } from "ov-components/testing/realInput";
import { afterTap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

test.each([-20, 20])("a tap %i px from the middle of the row opens the options", async (down) => {
  const { element } = draw(
    <div style={{ width: 300, padding: 20 }}>
      <SelectItem label="Season" options={[{ label: "Summer", value: "summer" }]} onChange={() => {}} />
    </div>,
  );
  const { x, y } = centerOf(element.querySelector("button") as Element);
  await finger.tap({ x, y: y + down });
  await afterTap();
  await expect.element(page.getByText("Summer")).toBeVisible();
});
