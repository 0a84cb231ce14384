import { expect, test } from "vitest";
import { NO_ZOOM, type Zoom, zoomBy } from "./zoom";

const box = { width: 400, height: 300 };

test.each<[behaviour: string, gestures: Partial<Zoom>[], expected: Zoom]>([
  ["a picture that fits can't be moved", [{ deltaX: 50, deltaY: 50 }], NO_ZOOM],
  ["the scales of pinches are multiplied", [{ scale: 2 }, { scale: 2 }], { scale: 4, deltaX: 0, deltaY: 0 }],
  ["the scale can't be more than 5", [{ scale: 4 }, { scale: 2 }], { scale: 5, deltaX: 0, deltaY: 0 }],
  [
    "a zoomed picture can't be moved beyond its edges",
    [{ scale: 2 }, { deltaX: 999, deltaY: -999 }],
    { scale: 2, deltaX: 200, deltaY: -150 },
  ],
  [
    "zooming out moves the picture so that it still covers its container",
    [{ scale: 3 }, { deltaX: 400, deltaY: 0 }, { scale: 0.5 }],
    { scale: 1.5, deltaX: 100, deltaY: 0 },
  ],
  ["a picture can't become smaller than its container", [{ scale: 2 }, { scale: 0.1 }], NO_ZOOM],
])("%s", (_behaviour, gestures, expected) => {
  const zoom = gestures.reduce<Zoom>(
    (start, gesture) => zoomBy(start, { ...NO_ZOOM, ...gesture }, box),
    NO_ZOOM,
  );
  expect(zoom.scale).toBe(expected.scale);
  expect([zoom.deltaX, zoom.deltaY]).toEqual([
    expect.closeTo(expected.deltaX),
    expect.closeTo(expected.deltaY),
  ]);
});
