import { startTestServer } from "orvela_mobile/testing/startTestServer";
import { setImplementation } from "ov-components/utils/enqueueIn";
import { afterEach, expect, test, vi } from "vitest";
import { Collection } from "./collection";
import type { Emitter } from "./emitter";
import { Model } from "./model";

interface Door {
  id?: number;
  name?: string;
  open?: boolean;
}

class House extends Model<{
  name?: string;
  size?: { rooms: number };
  doors: Collection<Model<Door>>;
  owner: Model;
}> {
  static override nestedModels = { owner: Model };
  static override nestedCollections = { doors: { model: Model, bubbleEvents: "change add" } };
}

const parseHouse = (data: object) => new House(data, { parse: true });

/** Records the names of all events of an emitter. */
function hear(source: Emitter) {
  const heard: string[] = [];
  source.on("all", (name: string) => heard.push(name));
  return heard;
}

test("a change raises an event for each changed attribute, then one for the model", () => {
  const house = parseHouse({ name: "Springfield", size: { rooms: 3 } });
  const heard = hear(house);
  house.set({ size: { rooms: 3 }, name: "Springfield" });
  expect(heard).toEqual([]);
  house.set({ size: { rooms: 4 }, name: "Clearwater" });
  house.set(null);
  house.unset("name").unset("name");
  house.set("name", "Quiet", { silent: true });
  expect(heard).toEqual(["change:size", "change:name", "change", "change:name", "change"]);
});

test("new data update the existing nested objects, and the reply isn't modified", () => {
  const house = parseHouse({ doors: [{ id: 1 }], owner: { name: "Ann" } });
  const { doors, owner } = house.attributes;
  const reply = { doors: [{ id: 1, open: true }, { id: 2 }], owner: { name: "Bob" } };
  const heard = hear(house);
  const heardOfDoors = hear(doors);
  house.set(house.parse(reply));

  expect([house.get("doors"), house.get("owner")]).toEqual([doors, owner]);
  expect(house.toJSON()).toEqual(reply);
  expect(reply.doors).toBeInstanceOf(Array);
  expect(heardOfDoors).toEqual(["change:open", "change", "add", "sort", "update"]);
  expect(heard).toEqual(["change", "add"]);
});

test("nested objects exist before the first reply is parsed, also with `asyncParseDelay`", async () => {
  const house = new House();
  const parsing = house.parse({ name: "Later" }, { asyncParseDelay: 0 });
  expect(parsing).toBeInstanceOf(Promise);
  expect(house.toJSON()).toEqual({ doors: [], owner: {} });
  expect(await parsing).toEqual({ name: "Later" });
});

test("`validate` includes the errors of nested members", () => {
  class Contact extends Model<{ email: string }> {
    static override validations = { email: { required: true, label: "Email" } };
  }
  class Account extends Model<{ name?: string; contacts: Collection<Contact> }> {
    static override validations = { name: { required: true, label: "Name" } };
    static override nestedCollections = { contacts: { model: Contact } };
  }
  const account = new Account({ name: "Ann", contacts: [{ email: "a" }, { email: " " }] }, { parse: true });
  const heard = hear(account);
  expect(account.validate(account.attributes)).toEqual({ "contacts[1]": { email: ["Email is required"] } });
  expect(account.wasAttributeValidated("name")).toBe(true);
  account.get("contacts").reset();
  expect(account.validate(account.attributes)).toBeNull();
  expect(heard).toEqual(["validated", "validated", "valid"]);

  expect(account.set("name", "", { validate: true })).toBe(false);
  expect(account.get("name")).toBe("Ann");
  expect(account.validationError).toEqual({ name: ["Name is required"] });
});

let server: Awaited<ReturnType<typeof startTestServer>>;
afterEach(() => server?.close());

class Light extends Model<{ id?: number; level?: number; name?: string }> {
  static override validations = { name: { maxLength: 5, label: "Name" } };
  override url() {
    return `${server.url}/light`;
  }
}

test("`save` creates the model on the server or updates it, and applies the reply", async () => {
  server = await startTestServer({
    "POST /light": { body: { id: 7, name: "A name by the server" } },
    "PUT /light": { body: { level: 2 } },
  });
  const light = new Light({ level: 1 });
  expect(light.save({ name: "Too long" })).toBe(false);
  await light.save({ name: "Short" });
  expect(light.attributes).toEqual({ id: 7, level: 1, name: "A name by the server" });

  const saving = light.save({ name: "Wait" }, { wait: true });
  expect(light.get("name")).toBe("A name by the server");
  await saving;
  expect(light.attributes).toEqual({ id: 7, level: 2, name: "Wait" });
  expect(server.requests.map(({ call, body }) => [call, JSON.parse(body)])).toEqual([
    ["POST /light", { level: 1, name: "Short" }],
    ["PUT /light", { id: 7, level: 1, name: "Wait" }],
  ]);
});

test("a reply is applied at once, but the promise waits for the page transition", async () => {
  server = await startTestServer({ "GET /light": [{ body: { level: 3 } }, { status: 500, body: {} }] });
  const light = new Light();
  const order: string[] = [];
  for (const name of ["request", "change", "sync", "error"]) light.on(name, () => order.push(name));
  const callbacks = {
    success: () => order.push("success callback"),
    error: () => order.push("error callback"),
  };

  let endTransition = () => {};
  setImplementation({
    enqueue(func, ms) {
      if (ms > 0) return setTimeout(func, ms);
      endTransition = func;
    },
    cancel: (timer) => clearTimeout(timer as NodeJS.Timeout),
  });
  const fetchAndWait = async () => {
    const fetching = light.fetch(callbacks).then(
      () => order.push("caller"),
      () => order.push("caller of a failure"),
    );
    await expect.poll(() => order.at(-1)).toMatch(/sync|error$/);
    await new Promise((resolve) => setTimeout(resolve, 5));
    order.push("end of transition");
    endTransition();
    await fetching;
  };
  await fetchAndWait();
  expect(order.splice(0)).toEqual([
    "request",
    "change",
    "success callback",
    "sync",
    "end of transition",
    "caller",
  ]);
  await fetchAndWait();
  expect(order).toEqual(["request", "error callback", "error", "end of transition", "caller of a failure"]);
  setImplementation({ enqueue: setTimeout, cancel: (timer) => clearTimeout(timer as NodeJS.Timeout) });
});

test("`destroy` removes a model from its lists at once, or with `wait` after the server's confirmation", async () => {
  const gone = { status: 404, body: { success: false, error: { message: "It is no longer there." } } };
  const answers = [{ status: 403, body: {} }, { body: "" }, gone];
  server = await startTestServer({ "DELETE /light": answers });
  const light = new Light({ id: 1 });
  const lights = new Collection([light]);
  await expect(light.destroy({ wait: true })).rejects.toMatchObject({ status: 403 });
  expect(lights.length).toBe(1);
  const deletion = light.destroy();
  expect(lights.length).toBe(0);
  await deletion;

  const deletedBySomebodyElse = new Light({ id: 2 });
  lights.add(deletedBySomebodyElse);
  await deletedBySomebodyElse.destroy({ wait: true });
  expect(lights.length).toBe(0);
});

test("a failed request causes no unhandled rejection, but an error in a callback does", async () => {
  server = await startTestServer({ "GET /light": [{ status: 500, body: {} }, { body: {} }] });
  const uncaught = vi.fn();
  const listeners = process.rawListeners("unhandledRejection");
  process.removeAllListeners("unhandledRejection").on("unhandledRejection", uncaught);
  const light = new Light();
  light.fetch();
  await expect.poll(() => server.requests).toHaveLength(1);
  light.fetch({
    success: () => {
      throw new Error("Mistake");
    },
  });
  await expect.poll(() => uncaught.mock.calls).toHaveLength(1);
  process.removeAllListeners("unhandledRejection");
  for (const listener of listeners) process.on("unhandledRejection", listener as () => void);
  expect(uncaught.mock.calls.map(([reason]) => String(reason))).toEqual(["Error: Mistake"]);
});
