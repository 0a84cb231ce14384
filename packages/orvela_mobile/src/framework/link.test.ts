import { expect, test } from "vitest";
import { Link } from "./link";
import { MediaType } from "./media_type";

test("embedded data without a URL get the URL of their link", () => {
  const nameless = { name: "Hall" };
  new Link({ href: "/devices/1", data: nameless });
  expect(nameless).toEqual({ name: "Hall", _links: { self: { href: "/devices/1" } } });

  const named = new Link({ href: "/devices/1", data: { _links: { self: { href: "/devices/2" } } } });
  expect(named.getData()._links.self).toEqual({ href: "/devices/2" });

  const odd = new Link({ href: "/devices/3", data: { _links: "none" } as object });
  expect(odd.getData()._links).toEqual({ self: { href: "/devices/3" } });

  const list = new Link({ href: "/contacts", data: [{ name: "Ann" }] });
  expect(list.getData()).toHaveLength(1);
  expect(list.getData()._links.self).toEqual({ href: "/contacts" });
});

test("only a link to a collection has an item type", () => {
  const data = { item_type: MediaType.DEVICE };
  expect(new Link({ type: MediaType.COLLECTION, data }).getCollectionItemType()).toBe(MediaType.DEVICE);
  expect(new Link({ type: MediaType.DEVICE, data }).getCollectionItemType()).toBeUndefined();
});
