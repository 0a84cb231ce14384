import { draw } from "ov-components/testing/draw";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { ToolbarWithPager } from "./ToolbarWithPager";

const pagesUpTo = (count: number) => Array.from({ length: count }, (_, index) => ({ pageNumber: index + 1 }));

function drawPager(pageCount: number, currentPageNumber = 1) {
  const chosen: unknown[] = [];
  const { element } = draw(
    <ToolbarWithPager
      pages={pagesUpTo(pageCount)}
      currentPageNumber={currentPageNumber}
      hasPrev={currentPageNumber > 1}
      hasNext={currentPageNumber < pageCount}
      onPageSelected={(page) => chosen.push(page)}
      onPreviousPageSelected={() => chosen.push("previous")}
      onNextPageSelected={() => chosen.push("next")}
    />,
  );
  const [previous, chooser, next] = element.querySelectorAll("button");
  return { chosen, previous, chooser, next };
}

const pageNumbers = () => [
  ...document.querySelectorAll<HTMLElement>("[data-component-prop-id=page-numbers] button"),
];

test("the arrows choose the adjacent pages, and the list of page numbers chooses any page", async () => {
  const { chosen, previous, chooser, next } = drawPager(12, 12);
  expect(chooser.textContent).toBe("12 of 12");
  await tap(next);
  await tap(previous);
  expect(chosen).toEqual(["previous"]);

  await tap(chooser);
  await expect.poll(pageNumbers).toHaveLength(12);
  expect(pageNumbers()[11].dataset.componentPropSelected).toBe("true");
  await tap(pageNumbers()[2]);
  expect(chosen).toEqual(["previous", 3]);
  await expect.poll(pageNumbers).toHaveLength(0);
});

test('a list without pages shows "1 of 1"', () => {
  expect(drawPager(0).chooser.textContent).toBe("1 of 1");
});
