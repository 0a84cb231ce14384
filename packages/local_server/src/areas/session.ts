/** The signed-in phone's way to everything else, and the stream on which it hears of changes. */
import type { Account } from "../account";
import { defineArea, linksOf } from "../area";
import { resourceLink } from "../links";
import { type Call, on } from "../router";

on("GET POST /mobile/session", (call) => ({
  can_control_automations: true,
  can_manage_locks: true,
  can_view_videos: true,
  can_receive_notifications: true,
  is_activated_by_activation_code: 0,
  _links: {
    self: { href: "/mobile/session" },
    stream: streamLink(call),
    ...linksOf("session", call.account),
  },
}));

on("DELETE /mobile/session", ({ account, headers }) => {
  account.phones = account.phones.filter(({ phone_id }) => phone_id !== headers["x-mobileid"]);
  return {};
});

on("PUT /mobile/settings", () => ({}));
on("POST /mobile/register_for_push_notifications", () => ({}));
on("POST /mobile/stream/reserve", streamLink);

function streamLink({ address }: Call) {
  return {
    href: `${address.replace(/^http/, "ws")}/mobile/stream`,
    type: "text/event-stream",
    data: { reconnect_href: "/mobile/stream/reserve" },
  };
}

const describeAccount = ({ login }: Account) => ({
  first_name: "Robin",
  login,
  video_storage_quota: 5e9,
  video_storage_used: 1.2e9,
  video_storage_saved: 4e8,
  _links: {
    self: { href: "/mobile/account" },
    operation: [{ title: "transfer account", href: "/mobile/account/transfer", method: "POST" }],
  },
});

defineArea({
  links: {
    session: (account) => ({ parent: resourceLink("account", "/mobile/account", describeAccount(account)) }),
  },
});

on("GET /mobile/account", ({ account }) => describeAccount(account));
