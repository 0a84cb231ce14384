/** The owner of the account, and the storage that the account's videos use. */
import type { Account } from "../account";
import { defineArea, linksOf } from "../area";
import { resourceLink } from "../links";
import { on } from "../router";
import { measureVideos } from "./recorded_videos";

defineArea({
  links: {
    session: (account) => ({ parent: resourceLink("account", "/mobile/account", describe(account)) }),
  },
});

const VIDEO_STORAGE = 5 * 1024 ** 3;

function describe(account: Account) {
  const { used, saved } = measureVideos(account);
  return {
    first_name: "Robin",
    login: account.login,
    video_storage_quota: VIDEO_STORAGE,
    video_storage_used: used,
    video_storage_saved: saved,
    _links: { self: { href: "/mobile/account" }, ...linksOf("account", account) },
  };
}

on("GET /mobile/account", ({ account }) => describe(account));
