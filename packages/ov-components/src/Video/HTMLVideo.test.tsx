import { draw } from "ov-components/testing/draw";
import { pressKey } from "ov-components/testing/realInput";
import { recordClip } from "ov-components/testing/recordClip";
import { createRef } from "react";
import { expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { HTMLVideo } from "./HTMLVideo";
import type { Player } from "./player";

test("with `useCanvasInsteadOfVideo`, a canvas shows the video at the full resolution of the screen", async () => {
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
  // The clip isn't stretched to the size of the canvas, so the area beside it stays empty.
  expect(isDrawn(5)).toBe(false);
  expect(copy.width).toBe(320 * devicePixelRatio);
  expect(copy.getBoundingClientRect().width).toBe(320);
  expect(atob(player.current?.getImage() ?? "").slice(1, 4)).toBe("PNG");
});

test("a video that doesn't start after `play` reports a stall", async () => {
  const player = createRef<Player>();
  const onStallStarted = vi.fn();
  draw(<HTMLVideo ref={player} source="" onStallStarted={onStallStarted} />);
  player.current?.play();
  await expect.poll(() => onStallStarted.mock.calls.length, { timeout: 5000 }).toBe(1);
});

test("a video that the web view only starts muted is unmuted by the next input that isn't a tap on a button", async () => {
  const { play } = HTMLMediaElement.prototype;
  const refusal = new DOMException("Nobody has tapped", "NotAllowedError");
  vi.spyOn(HTMLMediaElement.prototype, "play").mockImplementation(function (this: HTMLMediaElement) {
    return this.muted ? play.call(this) : Promise.reject(refusal);
  });
  onTestFinished(() => void vi.restoreAllMocks());
  const player = createRef<Player>();
  const clip = await recordClip();
  const { element } = draw(
    <>
      <HTMLVideo ref={player} source={clip} />
      <button type="button">Back</button>
    </>,
  );
  const video = element.querySelector("video") as HTMLVideoElement;
  video.loop = true;
  player.current?.play();
  await expect.poll(() => video.muted && !video.paused).toBe(true);
  await page.getByText("Back").click();
  expect(video.muted).toBe(true);
  page.getByText("Back").element().blur();
  await pressKey("Tab");
  expect([video.muted, video.paused]).toEqual([false, false]);
});
