import { expect, test } from "vitest";
import { fitPicture } from "./fitPicture";

test.each([
  ["a wide page is filled from top to bottom", [1000, 500], "image/jpeg", undefined, [2000 / 3, 500]],
  ["a narrow one from side to side", [400, 800], "video/mp4", undefined, [400, 225]],
  ["the camera knows best", [400, 800], "image/jpeg", 2, [400, 200]],
  ["a camera that tells nonsense doesn't", [400, 800], "image/jpeg", 0, [400, 300]],
] as const)("%s", (_behaviour, [width, height], mediaType, aspectRatio, expected) => {
  const size = fitPicture({ width, height }, mediaType, aspectRatio);
  expect([size.width, size.height]).toEqual(expected.map((length) => expect.closeTo(length)));
});

test("the picture isn't scaled if the page has no size", () => {
  expect(fitPicture({ width: 0, height: 0 }, "image/jpeg")).toEqual({});
  expect(fitPicture(undefined, "image/jpeg")).toEqual({});
});
