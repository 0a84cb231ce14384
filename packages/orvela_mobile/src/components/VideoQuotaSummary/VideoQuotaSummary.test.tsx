import { Account } from "orvela_mobile/models/account";
import { draw } from "ov-components/testing/draw";
import { expect, test } from "vitest";
import { convertToStorageSizeString } from "./convertToStorageSizeString";
import { VideoQuotaSummary } from "./index";

const GIGABYTE = 1024 ** 3;

test.each([
  [-GIGABYTE, "0 GB"],
  [Math.floor(GIGABYTE / 10), "0 GB"],
  [Math.floor(GIGABYTE / 10) + 1, "0.1 GB"],
  [1.25 * GIGABYTE, "1.3 GB"],
  [1536 * GIGABYTE, "1536.0 GB"],
])("%d bytes are written as %s", (bytes, text) => {
  expect(convertToStorageSizeString(bytes)).toBe(text);
});

test.each([
  ["no warning while there is space", [1000, 970, 950], undefined],
  ["that the oldest videos will be deleted", [1000, 971, 950], /Oldest unprotected/],
  ["that protected videos use all the space", [1000, 980, 951], /full with Protected/],
  ["that the subscription has no space for videos", [0, 10, 10], /upgrade your subscription/],
])("the summary shows %s", (_, [quota, used, saved], warning) => {
  const account = new Account({
    video_storage_quota: quota,
    video_storage_used: used,
    video_storage_saved: saved,
  });
  const { element } = draw(<VideoQuotaSummary account={account} />);
  const shown = element.querySelector("[data-component-name=VideoQuotaWarning]")?.textContent;
  if (warning) expect(shown).toMatch(warning);
  else expect(shown).toBeUndefined();
});

test("there is no summary if the account has no storage quota", () => {
  const { element } = draw(<VideoQuotaSummary account={new Account({ video_storage_used: 1 })} />);
  expect(element.textContent).toBe("");
});
