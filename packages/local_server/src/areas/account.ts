/** Who the account belongs to, and how much room its videos take. */
import type { Account } from "../account";
import { defineArea, linksOf } from "../area";
import { resourceLink } from "../links";
import { on } from "../router";

defineArea({
  links: {
    session: (account) => ({ parent: resourceLink("account", "/mobile/account", describe(account)) }),
  },
});

const describe = (account: Account) => ({
  first_name: "Robin",
  login: account.login,
  video_storage_quota: 5e9,
  video_storage_used: 1.2e9,
  video_storage_saved: 4e8,
  _links: { self: { href: "/mobile/account" }, ...linksOf("account", account) },
});

on("GET /mobile/account", ({ account }) => describe(account));
