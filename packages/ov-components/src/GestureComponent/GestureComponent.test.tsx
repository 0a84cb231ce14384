import { GestureComponent, type GestureEvent } from "ov-components/GestureComponent";
import { draw } from "ov-components/testing/draw";
import { finger } from "ov-components/testing/realInput";
import { expect, test } from "vitest";

/** Renders an element and records its gestures. Of consecutive events of the same type, only the last one is kept. */
function drawPicture(props: { direction?: "DIRECTION_ALL"; canPinch?: boolean }) {
  const heard: string[] = [];
  const note = (type: string) => (event: GestureEvent) => {
    const { deltaX, deltaY, scale } = event;
    const entry = `${type} ${Math.round(deltaX)} ${Math.round(deltaY)} ×${scale.toFixed(1)}`;
    if (heard.at(-1)?.startsWith(`${type} `)) heard.pop();
    heard.push(entry);
  };
  draw(
    <GestureComponent
      direction={props.direction}
      options={{ recognizers: { pinch: { enable: props.canPinch ?? false } } }}
      onPan={note("pan")}
      onPanEnd={note("panEnd")}
      onPinch={note("pinch")}
      onPinchEnd={note("pinchEnd")}
    >
      {({ refHandler }) => <div ref={refHandler} style={{ height: 400 }} />}
    </GestureComponent>,
  );
  return heard;
}

test("a pan ends before a pinch begins and vice versa, and each is measured from its own start", async () => {
  const heard = drawPicture({ direction: "DIRECTION_ALL", canPinch: true });
  await finger.down({ x: 100, y: 100 });
  await finger.move({ x: 120, y: 160 });
  await finger.down({ x: 220, y: 160 }, 1);
  await finger.move({ x: 320, y: 160 }, 1);
  await finger.up(1);
  await finger.move({ x: 120, y: 200 });
  await finger.up();
  expect(heard).toEqual([
    "pan 20 60 ×1.0",
    "panEnd 20 60 ×1.0",
    "pinch 50 0 ×2.0",
    "pinchEnd 50 0 ×2.0",
    "pan 0 40 ×1.0",
    "panEnd 0 40 ×1.0",
  ]);
});

test("if pinches are disabled, a second finger doesn't affect a pan", async () => {
  const heard = drawPicture({});
  await finger.down({ x: 100, y: 100 });
  await finger.move({ x: 160, y: 110 });
  await finger.down({ x: 220, y: 160 }, 1);
  await finger.move({ x: 320, y: 160 }, 1);
  await finger.up(1);
  await finger.move({ x: 200, y: 110 });
  await finger.up();
  expect(heard).toEqual(["pan 100 10 ×1.0", "panEnd 100 10 ×1.0"]);
});
