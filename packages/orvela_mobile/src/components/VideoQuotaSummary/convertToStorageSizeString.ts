import { getTexts } from "ov-components/Locales/getTexts";
import { VideoQuotaSummary as texts } from "ov-components/Locales/sections/orvela_mobile/VideoQuotaSummary";
import { template } from "ov-components/Locales/template";

const BYTES_PER_GIGABYTE = 1024 ** 3;

/** Formats a size as "12.5 GB". Sizes below 0.1 GB are shown as "0 GB". */
export function convertToStorageSizeString(bytes: number): string {
  const size = bytes / BYTES_PER_GIGABYTE;
  return template(getTexts(texts).gigabytes, { size: size < 0.1 ? "0" : size.toFixed(1) });
}
