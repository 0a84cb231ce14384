import { Link } from "orvela_mobile/framework/link";
import { ResourceMap } from "orvela_mobile/framework/resource";
import { http } from "orvela_mobile/http/client";
import { beforeEach, expect, test, vi } from "vitest";
import { BaseCollection } from "./base_collection";
import { BaseModel } from "./base_model";

const record = (href: string, more?: object) => ({ ...more, _links: { self: { href } } });
const schema = (name: string) => ({ fields: [{ name, value: "" }] });
const getFormFields = ({ _editSchema }: BaseCollection) =>
  _editSchema?.getSchemaFields().map(({ name }) => name);

beforeEach(() => ResourceMap.clearAll());

const inOneGo = { parse: true };
const inSteps = { parse: true, asyncParseDelay: 1 };

test.each([
  ["a bare list", [record("/2")], ["/2"]],
  ["a list in an envelope", { result: [record("/2")] }, ["/2"]],
  ["a reply with `items` in an envelope", { result: { items: [record("/1"), record("/2")] } }, ["/1", "/2"]],
  ["a resource that already exists", { items: [new BaseModel(record("/3"), inOneGo)] }, ["/3"]],
  ["an empty list", { items: [] }, []],
  ["a reply without members", { _links: {} }, ["/1"]],
  ["a reply whose `items` are no list", { items: { a: 1 } }, ["/1"]],
])("%s is parsed in the same way at once and in steps", async (_form, reply, expected) => {
  for (const options of [inOneGo, inSteps]) {
    const collection = new BaseCollection();
    collection.set([record("/1")], inOneGo);
    await collection.set(reply, options);
    expect(collection.map((member) => member.get("id"))).toEqual(expected);
  }
});

test("items that aren't records are left out, and invalid data don't change a member", async () => {
  const items = [null, 7, "two", record("/1", { name: { first: "New" } }), record("/2", { name: "Two" })];
  for (const options of [inOneGo, inSteps]) {
    const collection = new BaseCollection();
    collection.set([record("/1", { name: "One" })], inOneGo);
    await collection.set({ items }, options);
    expect(collection.map((member) => member.attributes)).toMatchObject([{ name: "One" }, { name: "Two" }]);
  }
});

test.each([
  ["links", { _links: { filter: { href: "/filter", data: true } } }],
  ["form", { template: 7 }],
])("a reply with invalid data for its %s fails, and the list doesn't change", async (_what, broken) => {
  const collection = new BaseCollection();
  collection.set({ items: [record("/1")], ...record("/list") }, inOneGo);
  const reply = () => JSON.stringify({ result: { items: [record("/2")], ...broken } });
  http.answerDelay = 0;
  const answer = http.intercept({ url: "/list", reply });
  await expect(collection.fetch()).rejects.toMatchObject({ statusText: "parsererror" });
  http.clearIntercept(answer);
  expect(collection.map(({ id }) => id)).toEqual(["/1"]);
});

test("a reply updates the existing member instead of creating a new one", () => {
  const collection = new BaseCollection();
  collection.set([record("/1", { name: "Old" })], inOneGo);
  const member = collection.first();
  collection.set({ items: [record("/1", { name: "New" })] }, inOneGo);
  expect(collection.first()).toBe(member);
  expect(member?.get("name")).toBe("New");
  expect(ResourceMap.findByHref("/1")).toBe(member);
});

test("the edit form comes from the latest reply that has one, and a form in the reply takes precedence over a link", async () => {
  const collection = new BaseCollection();
  expect(collection.isEditable()).toBe(false);
  await expect(collection.createEditSchema()).rejects.toThrow("had no edit link");

  const edit = { href: "/edit", method: "POST", data: schema("edited") };
  const template = { href: "/template", data: schema("templated") };
  collection.parse({ _links: { edit } });
  expect(getFormFields(collection)).toEqual(["edited"]);
  expect(collection._editSchema?.parentModel).toBe(collection);
  expect(collection._editSchema?.url()).toBe("/edit");
  collection.parse({ _links: { edit, template } });
  expect(getFormFields(collection)).toEqual(["templated"]);
  collection.parse({ _links: { edit }, template: schema("inline") });
  expect(getFormFields(collection)).toEqual(["inline"]);
  collection.parse([record("/1")]);
  expect(getFormFields(collection)).toEqual(["inline"]);
});

test("an embedded list without `items` doesn't change the existing list", () => {
  const owner = new BaseModel();
  const floors = new BaseCollection();
  const read = (data: Record<string, unknown>) =>
    owner.maybeParseChildLinkForCollection(floors, new Link({ data }));
  read({ ...record("/floors"), items: [record("/1")] });
  expect(floors.length).toBe(1);
  read(record("/floors"));
  expect(floors.length).toBe(1);
  read({ ...record("/floors"), items: [] });
  expect(floors.length).toBe(0);
});

test("`Events` raises the events of a list, but doesn't repeat those of its members", () => {
  const collection = new BaseCollection();
  const heard = vi.fn();
  BaseModel.Events.on("update change", heard);
  collection.set([record("/1")], inOneGo);
  collection.first()?.set({ name: "New" });
  BaseModel.Events.off(null, heard);
  expect(heard.mock.calls.map(([source]) => source)).toEqual([collection, collection.first()]);
});
