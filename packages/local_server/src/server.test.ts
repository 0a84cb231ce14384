import { afterAll, beforeAll, expect, test, vi } from "vitest";
import type { LinkRecord } from "./links";
import { type LocalServer, startLocalServer } from "./server";

let server: LocalServer;
let credentials: Record<string, string>;

beforeAll(async () => {
  server = await startLocalServer();
});
afterAll(() => server.close());

async function send(method: string, href: string, body?: object) {
  const response = await fetch(href.startsWith("http") ? href : server.address + href, {
    method,
    headers: { "content-type": "application/json", ...credentials },
    body: body && JSON.stringify(body),
  });
  return { status: response.status, ...(await response.json()) };
}

// biome-ignore lint/suspicious/noExplicitAny: a link may contain any record
const findChild = (record: any, kind: string) =>
  record._links.child.find(({ type, data }: LinkRecord & { data: { item_type?: string } }) =>
    (data.item_type ?? type)?.includes(kind),
  );

test("a phone signs in, changes a setpoint through a long-running request and reads it back", async () => {
  const refused = await send("POST", "/mobile/accounts/sign_in", { login: "owner", password: "wrong" });
  expect(refused).toMatchObject({ status: 401, success: false });
  expect(await send("POST", "/mobile/session")).toMatchObject({ status: 401 });

  const { login, password } = server.account;
  const { result: phone } = await send("POST", "/mobile/accounts/sign_in", { login: ` ${login} `, password });
  credentials = { "x-mobileid": phone.mobile_id, "x-apikey": phone.api_key };

  const { result: session } = await send("POST", "/mobile/session", {});
  const { result: building } = await send("GET", findChild(session, "location").href);
  const devices = findChild(building, "device").data.items;
  const climate = devices[0].features.find(({ name }: { name: string }) => name === "thermostat");
  expect(climate).toMatchObject({ setpoint_heat: 70, setpoint_cool: 75 });

  vi.useFakeTimers({ toFake: ["Date"] });
  const { result: work } = await send("POST", climate.actions.set_setpoints.href, { heat: 68, cool: 74 });
  expect(await send("GET", work.polling_path)).toMatchObject({ status: "update" });
  vi.advanceTimersByTime(server.work.duration);
  expect(await send("GET", work.polling_path)).toMatchObject({ status: "success" });
  vi.useRealTimers();

  const { result: changed } = await send("GET", devices[0]._links.self.href);
  expect(changed.features.find(({ name }: { name: string }) => name === "thermostat")).toMatchObject({
    setpoint_heat: 68,
    setpoint_cool: 74,
  });
});

test("a gate reports that it is moving, and reverses if it is operated while it moves", async () => {
  const [gate] = server.findDevice(36).features;
  const operate = () => send("POST", "/mobile/devices/36/barrier/operate");
  vi.useFakeTimers({ toFake: ["Date"] });
  await operate();
  expect(gate.fields.status).toBe("opening");
  await operate();
  expect(gate.fields.status).toBe("closing");
  vi.advanceTimersByTime(server.work.duration);
  await send("GET", "/mobile/devices/36");
  expect(gate.fields.status).toBe("closed");
  vi.useRealTimers();
});

test("an activation code works again for the same device, but not for another one", async () => {
  const user = server.account.phones.find(({ activation_key }) => activation_key);
  const activate = (device_uuid: string) =>
    send("POST", "/mobile/activate", { activation_code: user?.activation_key, device_uuid });
  const first = await activate("phone-7");
  expect(first).toMatchObject({ status: 200, result: { api_key: user?.api_key } });
  expect(await activate("phone-7")).toEqual(first);
  expect(await activate("phone-8")).toMatchObject({ status: 401 });
});

test("`misbehave` makes the server answer with errors or invalid replies, until `behave` is called", async () => {
  const path = "/mobile/houses/1";
  server.misbehave(`GET ${path}`, { error: 503 }, 1);
  expect(await send("GET", path)).toMatchObject({ status: 503, success: false });
  server.misbehave(`GET ${path}`, { body: "<html>", type: "text/html" });
  await expect(send("GET", path)).rejects.toThrow();
  server.behave();
  expect(await send("GET", path)).toMatchObject({ success: true });
});

test("`push` sends the new state of a device to connected phones", async () => {
  const { WebSocket } = await import("ws");
  const stream = new WebSocket(`${server.address.replace("http", "ws")}/mobile/stream`);
  await new Promise((ready) => stream.once("open", ready));
  const heard = new Promise<string>((done) => stream.once("message", (data) => done(String(data))));
  server.setTemperature(11, 65);
  server.push(11);
  expect(JSON.parse(await heard)).toMatchObject({
    event_type: "update",
    serializable: { name: "Sales Floor" },
  });
});

test("a saved schedule keeps its URL when another one is deleted, and each server has its own schedules", async () => {
  const list = async () => (await send("GET", "/mobile/schedules")).result.items;
  const { result: saved } = await send("POST", "/mobile/schedules", { name: "Holidays", days: [] });
  const [first] = await list();
  await send("DELETE", first._links.self.href);
  expect((await list()).at(-1)).toEqual(saved);

  const other = await startLocalServer();
  expect(other.account.schedules.map(({ name }) => name)).toEqual(["Office Hours", "Weekday Only"]);
  await other.close();
});
