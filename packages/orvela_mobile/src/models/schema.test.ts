import { ResourceMap } from "orvela_mobile/framework/resource";
import { startTestServer } from "orvela_mobile/testing/startTestServer";
import { afterEach, expect, test, vi } from "vitest";
import { BaseCollection } from "./base_collection";
import { Schema } from "./schema";

const parse = (record: object) => new Schema(record, { parse: true });

let server: Awaited<ReturnType<typeof startTestServer>> | undefined;
afterEach(() => server?.close());

test.each([
  [{ value: 95, min: 60, max: 90 }, 90],
  [{ value: 50, min: 60, max: 90 }, 60],
  [{ value: 50, min: 60 }, 50],
  [{ value: 95, min: 90, max: 60 }, 90],
  [{ value: 50, min: "low", max: 90 }, 50],
  [{ value: "2020-01-15", min: "2020-02-01", max: "2020-03-01" }, "2020-02-01"],
  [{ value: "2020-01-15", min: "2020-02-01", max: "" }, "2020-01-15"],
  [{ value: "2020-13-45", min: "2020-02-01", max: "2020-03-01" }, "2020-13-45"],
  [{ value: "2020-01-15T10:00", min: "2020-02-01", max: "2020-03-01" }, "2020-01-15T10:00"],
  [{ value: null, min: 1, max: 2 }, null],
])("the initial value of the field %j is %j", (field, value) => {
  const reply = { fields: [{ name: "setpoint", ...field }] };
  const schema = parse(reply);
  expect([schema.get("setpoint"), schema.getSchemaFields()[0].value]).toEqual([value, value]);
  expect(reply.fields[0].value).toBe(field.value);
});

test("each reply replaces the nested forms", () => {
  const link = (name: string) => ({ href: `/${name}`, data: { fields: [{ name, value: 1 }] } });
  const _links = { child: link("a"), "child-schema": [link("b"), link("c")], self: { href: "/form" } };
  const schema = parse({ _links });
  schema.set(schema.parse({ _links, serverErrors: { b: "Taken" } }));
  expect(schema.getChildren().map((child) => child.get("a"))).toEqual([1]);
  expect(schema.getChildSchemas().map((child) => child.getUrl())).toEqual(["/b", "/c"]);
  expect(schema.getServerErrors()).toEqual({ b: "Taken" });
  expect([schema.hasNextStep(), schema.canCommit()]).toEqual([false, false]);
  expect(ResourceMap.findByHref("/form")).toBeUndefined();
});

test.each([
  ["PUT", "PUT"],
  [undefined, "POST"],
])(
  "a commit by a link of method %s fills in the address and sends the values with %s",
  async (method, sent) => {
    server = await startTestServer({
      [`${sent} /houses/7/rules?days=%5B1%5D`]: { body: { result: { polling_path: "/progress" } } },
    });
    const schema = parse({
      fields: [
        { name: "id_number", value: 7, required: true, label: "House" },
        { name: "days", value: null },
      ],
      _links: {
        commit: {
          href: `${server.url}/houses/{id_number}/rules?days={days}{unknown}`,
          method,
          data: { kind: "rule" },
        },
      },
    });
    schema.set("days", "[1]");
    expect(await schema.commit()).toEqual({ polling_path: "/progress" });
    expect(schema.get("statusUrl")).toBe("/progress");
    const body = JSON.parse(server.requests[0].body);
    expect(body).toMatchObject({ kind: "rule", id_number: 7, days: "[1]", children: [], childSchemas: [] });

    schema.set("id_number", " ");
    await expect(schema.commit()).rejects.toThrow("Cannot commit an invalid schema");
    expect(server.requests).toHaveLength(1);
  },
);

test("the reply to a commit doesn't change the URL and the data of the next commit", async () => {
  const _links = { self: { href: "/codes/7" } };
  server = await startTestServer({
    "POST /codes": { body: { result: { cancel_url: "/codes/7/cancel", _links } } },
  });
  const schema = parse({
    fields: [{ name: "name", value: "Lobby" }],
    _links: { commit: { href: `${server.url}/codes`, method: "POST" } },
  });
  await schema.commit();
  await schema.commit();
  const [first, second] = server.requests;
  expect(second).toMatchObject({ call: "POST /codes", body: first.body });
});

test("the URL of the next step contains the entered values", async () => {
  server = await startTestServer({
    "GET /step2?where=%7B%22floor%22%3A1%7D": {
      body: { result: { fields: [{ name: "door", value: "A" }] } },
    },
  });
  const schema = parse({
    fields: [{ name: "where", value: { floor: 1 } }],
    _links: { next: { href: `${server.url}/step2?where={where}` } },
  });
  const { nextSchema, response } = await schema.getNextStep();
  expect(nextSchema.get("door")).toBe("A");
  expect(response).toHaveProperty("result");
  await expect(nextSchema.getNextStep()).rejects.toThrow("that had no next step");
  await expect(nextSchema.commit()).rejects.toThrow("doesn't have a commit link");
});

test("`prepare` loads a form with GET or POST, or does nothing without a URL", async () => {
  const form = { body: { result: { fields: [{ name: "name", value: "New" }] } } };
  server = await startTestServer({ "GET /form": form, "POST /form": form });
  const schema = new Schema();
  expect(await schema.prepare()).toBe(schema);

  schema.setUrl(`${server.url}/form`);
  expect(await schema.prepare()).toBe(schema);
  expect(schema.get("name")).toBe("New");

  schema.setStoredOnServer(true);
  const created = await schema.prepare();
  expect(created).not.toBe(schema);
  expect(created.get("name")).toBe("New");
  expect(JSON.parse(server.requests[1].body)).toEqual({ children: [], childSchemas: [] });
});

test("`destroy` of a form deletes the edited resource after the server's confirmation", () => {
  const schema = parse({});
  expect([schema.canDestroy(), schema.destroy()]).toEqual([false, undefined]);
  schema.parentModel = new BaseCollection();
  expect([schema.canDestroy(), schema.destroy()]).toEqual([false, undefined]);
  const destroy = vi.fn();
  schema.parentModel = Object.assign(new Schema(), { destroy });
  expect(schema.canDestroy()).toBe(true);
  schema.destroy({ silent: true });
  expect(destroy).toHaveBeenCalledWith({ silent: true, wait: true });
});
