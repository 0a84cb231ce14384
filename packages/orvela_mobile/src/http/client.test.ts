import { startTestServer } from "orvela_mobile/testing/startTestServer";
import { afterAll, beforeAll, expect, test } from "vitest";
import { HttpClient } from "./client";
import type { RequestHandle, RequestOptions } from "./request";

let server: Awaited<ReturnType<typeof startTestServer>>;

beforeAll(async () => {
  server = await startTestServer({
    "GET /house": { body: { name: "Springfield" } },
    "GET /empty": { body: "" },
    "GET /broken": { body: "<html>" },
    "GET /refused": { status: 422, body: { error: { message: "No." } } },
    "GET /silent": { body: {}, hangs: "at once" },
    "GET /half": { body: { name: "Springfield" }, hangs: "within the body" },
    "POST /echo": { body: {} },
    "GET /list?page=2&filter=a%26b&from=": { body: [] },
  });
});
afterAll(() => server.close());

/** Creates a client and records the calls of its hooks. */
function createClient() {
  const client = new HttpClient();
  const heard: string[] = [];
  client.addHooks({
    beforeSend: () => heard.push("beforeSend"),
    failure: ({ statusText }) => heard.push(`failure ${statusText}`),
    complete: () => heard.push("complete"),
  });
  return { client, heard };
}

test.each<[string, RequestOptions, unknown]>([
  ["JSON", { url: "/house" }, { name: "Springfield" }],
  ["the same as text", { url: "/house", dataType: "text" }, '{"name":"Springfield"}'],
  ["an answer without data", { url: "/empty" }, undefined],
  ["text that is no JSON", { url: "/broken", dataType: "text" }, "<html>"],
])("resolves with %s", async (_kind, options, reply) => {
  const { client, heard } = createClient();
  expect(await client.send({ ...options, url: server.url + options.url })).toEqual(reply);
  expect(heard).toEqual(["beforeSend", "complete"]);
});

test.each<[string, RequestOptions, Partial<RequestHandle>]>([
  ["refuses", { url: "/refused" }, { status: 422, responseJSON: { error: { message: "No." } } }],
  ["answers with a page instead of JSON", { url: "/broken" }, { statusText: "parsererror" }],
  ["doesn't answer", { url: "/silent", timeout: 40 }, { statusText: "timeout", status: 0 }],
  ["stops in the middle of its answer", { url: "/half", timeout: 40 }, { statusText: "timeout", status: 0 }],
  ["can't be reached", { url: ":1/" }, { statusText: "error", status: 0 }],
])("rejects with the request when the server %s", async (_case, options, expected) => {
  const { client, heard } = createClient();
  const url = options.url === ":1/" ? "http://127.0.0.1:1/" : server.url + options.url;
  const failure = await client.send({ ...options, url }).then(
    () => expect.unreachable(),
    (request: RequestHandle) => request,
  );
  expect(failure).toMatchObject(expected);
  expect(heard).toEqual(["beforeSend", `failure ${failure.statusText}`, "complete"]);
});

test("`abort` ends a request at once, and the hooks are called only once", async () => {
  const { client, heard } = createClient();
  const pending = client.send({ url: `${server.url}/silent` });
  pending.abort();
  pending.abort();
  expect(heard).toEqual(["beforeSend", "failure abort", "complete"]);
  await expect(pending).rejects.toMatchObject({ statusText: "abort" });
});

test("a request that a hook aborts is never sent", async () => {
  const client = new HttpClient();
  client.addHooks({ beforeSend: (request) => request.abort() });
  await expect(client.send({ url: `${server.url}/never` })).rejects.toMatchObject({ statusText: "abort" });
  expect(server.requests.map(({ call }) => call)).not.toContain("GET /never");
});

test("a direct request skips the hooks", async () => {
  const { client, heard } = createClient();
  await client.send({ url: `${server.url}/house`, direct: true });
  expect(heard).toEqual([]);
});

test.each<[string, RequestOptions, string, string]>([
  [
    "a record as form fields",
    { data: { a: "1&2", b: null, c: undefined } },
    "a=1%262&b=",
    "x-www-form-urlencoded",
  ],
  ["text as it is", { data: '{"a":1}', contentType: "application/json" }, '{"a":1}', "application/json"],
  [
    "the caller's own type",
    { data: "{}", contentType: "text/plain", headers: { "Content-Type": "application/json" } },
    "{}",
    "application/json",
  ],
])("sends %s", async (_case, options, body, type) => {
  await new HttpClient().send({ url: `${server.url}/echo`, method: "POST", ...options });
  const sent = server.requests.at(-1);
  expect(sent?.body).toBe(body);
  expect(sent?.headers["content-type"]).toContain(type);
});

test("the data of a GET request are added to its URL", async () => {
  await new HttpClient().send({ url: `${server.url}/list?page=2`, data: { filter: "a&b", from: "" } });
  expect(server.requests.at(-1)?.call).toBe("GET /list?page=2&filter=a%26b&from=");
});

test("a matching predefined answer replaces the server's reply, and requests without one are aborted", async () => {
  const { client } = createClient();
  client.answerDelay = 0;
  const ids = [
    client.intercept({ url: "thermostat/1", method: "GET", reply: '"whole address"' }),
    client.intercept({
      url: /thermostat\/(\d+)\/(mode|lock)$/,
      captures: ["id", "action"],
      reply: ({ url, data, captures }) => JSON.stringify({ url, data, captures }),
    }),
    client.intercept({ url: /thermostat/, method: "put", reply: '"anywhere"' }),
  ];
  expect(await client.send({ url: "thermostat/1" })).toBe("whole address");
  expect(await client.send({ url: "a/thermostat/12", method: "PUT" })).toBe("anywhere");
  expect(await client.send({ url: "thermostat/12/mode", method: "POST", data: "heat" })).toEqual({
    url: "thermostat/12/mode",
    data: "heat",
    captures: { id: "12", action: "mode" },
  });
  await expect(client.send({ url: `${server.url}/house` })).rejects.toMatchObject({ statusText: "abort" });

  for (const id of ids) client.clearIntercept(id);
  expect(await client.send({ url: `${server.url}/house` })).toEqual({ name: "Springfield" });
});
