import { draw } from "ov-components/testing/draw";
import { recordClip } from "ov-components/testing/recordClip";
import { createRef } from "react";
import { expect, test } from "vitest";
import { HTMLVideo } from "./HTMLVideo";
import type { Player } from "./player";

test("where gestures on a video belong to the system, a copy shows it in full sharpness", async () => {
  const player = createRef<Player>();
  const clip = await recordClip();
  draw(
    <div style={{ position: "relative", width: 320, height: 180 }}>
      <HTMLVideo ref={player} source={clip} useCanvasInsteadOfVideo />
    </div>,
  );
  expect(player.current?.getImage()).toBeNull();
  player.current?.play();

  const copy = document.querySelector("canvas") as HTMLCanvasElement;
  const isDrawn = (y: number) => copy.getContext("2d")?.getImageData(5, y, 1, 1).data[3] === 255;
  await expect.poll(() => isDrawn(copy.height / 2)).toBe(true);
  // The clip is twice as wide as high, and keeps its shape.
  expect(isDrawn(5)).toBe(false);
  expect(copy.width).toBe(320 * devicePixelRatio);
  expect(copy.getBoundingClientRect().width).toBe(320);
  expect(atob(player.current?.getImage() ?? "").slice(1, 4)).toBe("PNG");
});
