/**
 * The session: the record with which the app starts, since its links lead to all others. Also the address of the
 * event stream.
 */
import { linksOf } from "../area";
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
