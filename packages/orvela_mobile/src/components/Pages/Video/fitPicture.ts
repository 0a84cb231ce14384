import type { ElementSize } from "ov-components/utils/useElementSize";
import { getVideoKind } from "ov-components/Video/mediaTypes";

/** The aspect ratio (width divided by height) for cameras that don't specify one. */
const usualAspectRatio = (mediaType: string) => (getVideoKind(mediaType) === "pictures" ? 4 / 3 : 16 / 9);

/** The largest size at which a picture fits into the page. */
export function fitPicture(
  page: ElementSize | undefined,
  mediaType: string,
  aspectRatio?: number,
): Partial<ElementSize> {
  if (!page?.width || !page.height) return {};
  const aspect = Number(aspectRatio) || usualAspectRatio(mediaType);
  const { width, height } = page;
  return width / height > aspect ? { width: height * aspect, height } : { width, height: width / aspect };
}
