import { Tappable } from "ov-components/Tappable";
import { draw } from "ov-components/testing/draw";
import { finger, nextEvent } from "ov-components/testing/realInput";
import { afterTap } from "ov-components/testing/tap";
import { expect, test, vi } from "vitest";
import { attachFastClick } from "./fastClick";

test("with `attachFastClick`, a tap clicks once, but a tap that stops a scrolling page doesn't click", async () => {
  const onClick = vi.fn();
  const onTap = vi.fn();
  const { element } = draw(
    <div style={{ height: 400, overflowY: "auto" }}>
      <Tappable onTap={onTap}>
        {({ tapTargetRefHandler }) => (
          <button type="button" ref={tapTargetRefHandler} onClick={onClick} style={{ height: 9000 }}>
            Unlock
          </button>
        )}
      </Tappable>
    </div>,
  );
  attachFastClick(element);
  const place = { x: 20, y: 200 };

  await finger.flick({ x: 20, y: 380 }, 240);
  await expect.poll(() => element.firstElementChild?.scrollTop).toBeGreaterThan(240);
  const end = nextEvent("scrollend");
  await finger.tap(place);
  await end;
  await afterTap();
  expect(onClick).not.toHaveBeenCalled();
  expect(onTap).not.toHaveBeenCalled();

  await finger.tap(place);
  await afterTap();
  expect(onClick).toHaveBeenCalledOnce();
  expect(onTap).toHaveBeenCalledOnce();
});
