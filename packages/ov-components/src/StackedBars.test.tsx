import { StackedBars } from "ov-components/StackedBars";
import { draw } from "ov-components/testing/draw";
import { expect, test } from "vitest";

test.each([
  ["in proportion to their sizes", [1, 1, 2], [100, 100, 200]],
  ["in proportion to their sizes, even if these are below 1", [0.1, 0.1, 0.2], [100, 100, 200]],
  ["with a minimum width for sizes of 0 or less", [1, 1, 0, -3], [194, 194, 6, 6]],
])("the segments share the bar %s", (_case, sizes, widths) => {
  const data = sizes.map((relativeSize, index) => ({ id: String(index), relativeSize, color: "navy" }));
  const { element } = draw(
    <div style={{ width: 400 }}>
      <StackedBars data={data} />
    </div>,
  );
  const segments = [...element.querySelectorAll('[data-component-section="bar-chart"] > div')];
  expect(segments.map((segment) => Math.round(segment.getBoundingClientRect().width))).toEqual(widths);
});
