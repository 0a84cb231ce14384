import { GestureComponent } from "ov-components/GestureComponent";
import { Switch } from "ov-components/internal/Switch";
import { Slider } from "ov-components/Slider";
import { draw } from "ov-components/testing/draw";
import { centerOf, finger } from "ov-components/testing/realInput";
import type { ReactNode } from "react";
import { expect, test } from "vitest";

const ignore = () => {};

test.each<[string, ReactNode, string]>([
  ["a slider", <Slider key="" min={0} max={10} value={1} />, "[role=slider]"],
  ["a switch", <Switch key="" checked={false} onChange={ignore} />, "[role=checkbox]"],
  [
    "a `GestureComponent`",
    <GestureComponent key="" onPan={ignore}>
      {({ refHandler }) => <div ref={refHandler} id="row" style={{ height: 60, width: 100 }} />}
    </GestureComponent>,
    "#row",
  ],
])("the first tap after a fast swipe over %s can focus a field", async (_what, control, target) => {
  const { element } = draw(
    <>
      <input />
      <div style={{ padding: 40 }}>{control}</div>
    </>,
  );
  const input = element.querySelector("input") as HTMLInputElement;
  const { x, y } = centerOf(element.querySelector(target) as Element);
  await finger.down({ x, y });
  for (let moved = 60; moved <= 240; moved += 60) await finger.move({ x: x + moved, y });
  await finger.up();
  await finger.tap(centerOf(input));
  await expect.poll(() => document.activeElement).toBe(input);
});
