import { browserTimer, setImplementation } from "ov-components/utils/enqueueIn";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { pollPictures } from "./pollPictures";

beforeEach(() => {
  vi.useFakeTimers();
  setImplementation({ enqueue: setTimeout, cancel: (timer) => clearTimeout(timer as NodeJS.Timeout) });
});
afterEach(() => {
  setImplementation(browserTimer);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** Simulates a camera that needs `delay` milliseconds for each picture. */
function connect(camera: { delay: number; isOutOfReach?: boolean }) {
  const requests = vi.fn();
  class CameraImage {
    onload = () => {};
    onerror = () => {};
    set src(address: string) {
      requests(address);
      setTimeout(() => (camera.isOutOfReach ? this.onerror() : this.onload()), camera.delay);
    }
  }
  vi.stubGlobal("Image", CameraImage);
  return requests;
}

const canvas = { getContext: () => null } as unknown as HTMLCanvasElement;

test.each([
  ["a quick camera", 100, 2000],
  ["a camera with a picture every few seconds", 2400, 4800],
])("%s reports a stall when its pictures become slower", (_camera, delay, patience) => {
  const camera = { delay };
  connect(camera);
  const onStallStarted = vi.fn();
  pollPictures(canvas, () => ({ source: "/camera", onStallStarted })).play();
  vi.advanceTimersByTime(10 * delay);
  expect(onStallStarted).not.toHaveBeenCalled();
  camera.delay = 10_000;
  vi.advanceTimersByTime(delay + patience);
  expect(onStallStarted).toHaveBeenCalledOnce();
});

test("pictures are still requested after the phone's clock was set back", () => {
  const requests = connect({ delay: 50 });
  pollPictures(canvas, () => ({ source: "/camera" })).play();
  vi.setSystemTime(Date.now() - 3_600_000);
  vi.advanceTimersByTime(1000);
  expect(requests.mock.calls.length).toBeGreaterThan(5);
});

test("a camera's feed ends after 15 seconds without a picture, but not after shorter interruptions", () => {
  const camera = { delay: 50, isOutOfReach: false };
  connect(camera);
  const onEnded = vi.fn();
  pollPictures(canvas, () => ({ source: "/camera", onEnded })).play();
  for (const gap of [10_000, 10_000, 16_000]) {
    expect(onEnded).not.toHaveBeenCalled();
    camera.isOutOfReach = true;
    vi.advanceTimersByTime(gap);
    camera.isOutOfReach = false;
    vi.advanceTimersByTime(2000);
  }
  expect(onEnded).toHaveBeenCalledOnce();
});
