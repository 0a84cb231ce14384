import "orvela_mobile/flux_like/action_handlers/resource";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import { http } from "orvela_mobile/http/client";
import { BaseModel } from "orvela_mobile/models/base_model";
import { draw } from "ov-components/testing/draw";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { ResourceNameEditor } from "./ResourceNameEditor";

const HREF = "/rooms/1";

class Room extends BaseModel<{ name: string }> {
  static override validations = { name: { pattern: /^[^<]*$/ } };
}

function Title({ room, href }: { room: Room; href?: string }) {
  useChanges(room, "change:name");
  return <ResourceNameEditor initialValue={room.get("name")} resourceHref={href} />;
}

test.each([
  ["a new name is saved", "Office", HREF, "Office", []],
  ["an empty name restores the old one", "", HREF, "Lobby", []],
  ["an unchanged name shows no error", "Lobby", HREF, "Lobby", []],
  ["an invalid name is reset with a message", "<b>", HREF, "Lobby", ["Change could not be saved."]],
  ["a deleted room can't be renamed", "Office", "/rooms/2", "Lobby", ["Change could not be saved."]],
  ["a room without a URL can't be renamed", "Office", undefined, "Lobby", ["Change could not be saved."]],
])("%s", async (_behaviour, typed, href, shown, expectedToasts) => {
  const toasts: string[] = [];
  const owner = {};
  Dispatch.on("SHOW_TOAST", (message) => toasts.push(message), owner);
  const answer = http.intercept({ url: HREF, reply: JSON.stringify({ success: true }) });
  http.answerDelay = 0;
  const room = new Room({ name: "Lobby", _links: { self: { href: HREF } } }, { parse: true });
  const { element } = draw(<Title room={room} href={href} />);

  await tap("[data-component-section=tap-to-edit]");
  await userEvent.fill(element.querySelector("input") as HTMLElement, typed);
  await userEvent.keyboard("{Enter}");

  await expect.poll(() => element.textContent).toBe(shown);
  expect(toasts).toEqual(expectedToasts);
  http.clearIntercept(answer);
  Dispatch.off(null, null, owner);
});

test("a name that is being typed stays when somebody else renames the room, and is saved", async () => {
  const answer = http.intercept({ url: HREF, reply: JSON.stringify({ success: true }) });
  http.answerDelay = 0;
  const room = new Room({ name: "Lobby", _links: { self: { href: HREF } } }, { parse: true });
  const { element } = draw(<Title room={room} href={HREF} />);

  await tap("[data-component-section=tap-to-edit]");
  const input = element.querySelector("input") as HTMLInputElement;
  room.set({ name: "Hall" });
  await expect.poll(() => input.value).toBe("Hall");
  await userEvent.fill(input, "Offi");
  room.set({ name: "Entrance" });
  await userEvent.type(input, "ce{Enter}");

  await expect.poll(() => element.textContent).toBe("Office");
  expect(room.get("name")).toBe("Office");
  http.clearIntercept(answer);
});
