import { PanPager } from "ov-components/PanPager";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger } from "ov-components/testing/realInput";
import { expect, test } from "vitest";

/** Renders a pager with three pages, each 300 px wide. The parent selects each requested page, unless `isRefused`. */
function drawPager(selectedIndex: number, isRefused = false) {
  const requests: number[] = [];
  const pages = ["One", "Two", "Three"].map((name) => <div key={name}>{name}</div>);
  const view = () => (
    <div style={{ width: 300 }}>
      <PanPager
        pages={pages}
        selectedIndex={selectedIndex}
        onRequestNewSelectedIndex={(index) => {
          requests.push(index);
          if (!isRefused) selectedIndex = index;
          redraw();
        }}
      />
    </div>
  );
  const drawn = draw(view());
  const redraw = () => drawn.redraw(view());
  const inner = drawn.element.querySelector('[data-component-section="inner"]') as HTMLElement;
  return {
    requests,
    center: centerOf(drawn.element.firstElementChild as Element),
    shownPage: () => -new DOMMatrix(inner.style.transform).e / 300 + 1,
  };
}

test.each<[string, { from: number; way: number; pause: number; to: number }]>([
  ["a slow drag over more than half a page turns it", { from: 1, way: -190, pause: 60, to: 2 }],
  ["a slow short drag springs back", { from: 1, way: -100, pause: 60, to: 1 }],
  ["a short flick to the left turns the page", { from: 1, way: -70, pause: 0, to: 2 }],
  ["a short flick to the right turns back", { from: 1, way: 70, pause: 0, to: 0 }],
  ["a flick beyond the last page springs back", { from: 2, way: -70, pause: 0, to: 2 }],
])("%s", async (_case, { from, way, pause, to }) => {
  const { center, requests, shownPage } = drawPager(from);
  await finger.down(center);
  for (const part of [0.3, 0.6, 1, 1]) {
    await finger.move({ x: center.x + way * part, y: center.y });
    finger.rest(pause);
  }
  await finger.up();
  expect(requests).toEqual(to === from ? [] : [to]);
  await expect.poll(shownPage).toBe(to + 1);
});

test("the pager springs back if its parent doesn't select the requested page", async () => {
  const { center, requests, shownPage } = drawPager(0, true);
  await finger.down(center);
  for (const way of [30, 120, 200]) await finger.move({ x: center.x - way, y: center.y });
  await finger.up();
  expect(requests).toEqual([1]);
  await expect.poll(shownPage).toBe(1);
});
