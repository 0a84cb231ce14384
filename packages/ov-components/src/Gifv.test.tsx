import { Gifv } from "ov-components/Gifv";
import { draw } from "ov-components/testing/draw";
import { recordClip } from "ov-components/testing/recordClip";
import { expect, test, vi } from "vitest";

test("a clip plays while `playing` is true, is rewound when it stops, and is unloaded when it unmounts", async () => {
  const src = await recordClip();
  const { element, redraw } = draw(<Gifv src={src} playing={false} />);
  const video = element.querySelector("video") as HTMLVideoElement;
  const hasBegun = () => video.currentTime > 0.1;
  await expect.poll(() => video.readyState).toBeGreaterThan(1);
  expect(video.paused).toBe(true);

  redraw(<Gifv src={src} playing />);
  await expect.poll(hasBegun).toBe(true);
  redraw(<Gifv src={src} playing={false} />);
  expect([video.paused, video.currentTime]).toEqual([true, 0]);

  redraw(null);
  expect(video.getAttribute("src")).toBe("");
});

test.each([
  ["a clip is loaded again up to five times after network errors", 2, 5],
  ["a clip that the web view can't play isn't loaded again", 4, 0],
])("%s", (_case, code, retries) => {
  const { element } = draw(<Gifv src="data:video/mp4,none" />);
  const video = element.querySelector("video") as HTMLVideoElement;
  const reload = vi.spyOn(video, "load").mockImplementation(() => {});
  vi.spyOn(video, "error", "get").mockReturnValue({ code } as MediaError);
  for (let time = 0; time < 8; time++) video.dispatchEvent(new Event("error"));
  expect(reload).toHaveBeenCalledTimes(retries);
});
