import { getTexts } from "ov-components/Locales/getTexts";
import { VideoQuotaSummary as texts } from "ov-components/Locales/sections/orvela_mobile/VideoQuotaSummary";
import { template } from "ov-components/Locales/template";

const BYTES_PER_GIGABYTE = 1024 ** 3;

/** "12.5 GB". What is next to nothing, or less, is "0 GB". */
export function convertToStorageSizeString(bytes: number): string {
  const size = bytes / BYTES_PER_GIGABYTE;
  return template(getTexts(texts).gigabytes, { size: size < 0.1 ? "0" : size.toFixed(1) });
}
