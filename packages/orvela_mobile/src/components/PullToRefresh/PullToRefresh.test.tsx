import { Tappable } from "ov-components/Tappable";
import { draw } from "ov-components/testing/draw";
import { finger } from "ov-components/testing/realInput";
import { afterTap } from "ov-components/testing/tap";
import { useState } from "react";
import { expect, test } from "vitest";
import { PullToRefresh } from "./index";

interface ListProps {
  disabled?: boolean;
  offstage?: boolean;
  onRefresh: () => void;
  onTap?: () => void;
}

function List({ disabled = false, offstage = false, onRefresh, onTap }: ListProps) {
  const [target, setTarget] = useState<HTMLElement | null>(null);
  return (
    <div
      ref={setTarget}
      style={{ position: "fixed", inset: 0, overflowY: "auto", overscrollBehavior: "none" }}
    >
      <PullToRefresh target={target} disabled={disabled} offstage={offstage} onActivate={onRefresh} />
      <Tappable onTap={onTap}>
        {({ active, tapTargetRefHandler }) => (
          <button
            type="button"
            ref={tapTargetRefHandler}
            aria-pressed={active}
            style={{ width: "100%", height: 3000 }}
          />
        )}
      </Tappable>
    </div>
  );
}

function drawList(props: Omit<ListProps, "onRefresh"> = {}) {
  let refreshes = 0;
  const { element } = draw(
    <List
      {...props}
      onRefresh={() => {
        refreshes += 1;
      }}
    />,
  );
  const list = element.firstChild as HTMLElement;
  return { list, bar: list.firstChild as HTMLElement, countRefreshes: () => refreshes };
}

const START = { x: 200, y: 200 };
/** The length of the first part of a movement, which the browser ignores, in pixels. */
const SLOP = 20;

async function pullTo(...distances: number[]) {
  await finger.down(START);
  for (const distance of [0, ...distances]) await finger.move({ x: 200, y: 200 + SLOP + distance });
}

test.each([
  ["a small pull shows nothing", [19], "0", "Pull to refresh", 0],
  ["half a pull shows the bar half transparent", [45], "0.5", "Pull to refresh", 0],
  ["a pull that is slightly too short doesn't refresh", [69], "0.98", "Pull to refresh", 0],
  ["a full pull refreshes", [40, 70], "1", "Release to refresh", 1],
])("%s", async (_behaviour, distances, opacity, text, refreshes) => {
  const { bar, countRefreshes } = drawList();
  await pullTo(...distances);
  await expect.poll(() => bar.style.opacity).toBe(opacity);
  expect(bar.textContent).toBe(text);
  await finger.up();
  await expect.poll(() => bar.style.opacity).toBe("0");
  expect(countRefreshes()).toBe(refreshes);
});

test("a pull that starts on a button doesn't tap it, even if the finger returns to the start", async () => {
  let taps = 0;
  const { list, bar } = drawList({ onTap: () => taps++ });
  const isPressed = () => list.querySelector("button")?.ariaPressed;
  await finger.down(START);
  await expect.poll(isPressed).toBe("true");
  for (const distance of [SLOP, SLOP + 80]) await finger.move({ x: 200, y: 200 + distance });
  await expect.poll(() => bar.style.opacity).toBe("1");
  expect(isPressed()).toBe("false");
  await finger.move(START);
  await finger.up();
  await afterTap();
  expect(taps).toBe(0);
});

test("a pull that ends in scrolling doesn't refresh", async () => {
  const { list, bar, countRefreshes } = drawList();
  await pullTo(80);
  await expect.poll(() => bar.style.opacity).toBe("1");
  // Simulates the browser, which scrolls when the finger moves up again.
  list.scrollTop = 20;
  await expect.poll(() => bar.style.opacity).toBe("0");
  await finger.up();
  expect(countRefreshes()).toBe(0);
});

test("a pull that the system cancels doesn't refresh, and neither does the next tap", async () => {
  const { bar, countRefreshes } = drawList();
  await pullTo(80);
  await expect.poll(() => bar.style.opacity).toBe("1");
  await finger.cancel();
  await expect.poll(() => bar.style.opacity).toBe("0");
  await finger.tap(START);
  expect(countRefreshes()).toBe(0);
});

test("another pull has no effect while a refresh is running", async () => {
  const { bar, countRefreshes } = drawList({ disabled: true });
  await pullTo(80);
  expect(bar.style.opacity).toBe("0");
  await finger.up();
  expect(countRefreshes()).toBe(0);
});

test("where the content can be scrolled beyond its top, doing so by more than 50 pixels refreshes", () => {
  const { list, countRefreshes } = drawList({ offstage: true });
  const pullContent = (overscroll: number) => {
    Object.defineProperty(list, "scrollTop", { value: -overscroll, configurable: true });
    list.dispatchEvent(new Event("scroll"));
  };
  pullContent(50);
  list.dispatchEvent(new Event("touchend"));
  expect(countRefreshes()).toBe(0);
  pullContent(51);
  list.dispatchEvent(new Event("touchend"));
  expect(countRefreshes()).toBe(1);
});
