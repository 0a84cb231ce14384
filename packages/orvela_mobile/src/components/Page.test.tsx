import { draw } from "ov-components/testing/draw";
import { expect, test } from "vitest";
import { Page } from "./Page";

test("a page that scrolls with the document opens at its top, even if the previous page was scrolled", () => {
  const drawStep = (name: string) => (
    <Page key={name} name={name} fullyLoaded arbitraryHeight>
      <div style={{ height: 5000 }} />
    </Page>
  );
  const { redraw } = draw(drawStep("first"));
  window.scrollTo(0, 900);
  expect(window.scrollY).toBe(900);
  redraw(drawStep("second"));
  expect(window.scrollY).toBe(0);
});
