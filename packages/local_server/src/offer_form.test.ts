import { Store } from "orvela_mobile/flux_like/store";
import type { Schema } from "orvela_mobile/models/schema";
import { readServerFieldErrors } from "orvela_mobile/serverFieldErrors";
import { prepareSignedInRun } from "orvela_mobile/testing/signedInRun";
import { expect, test } from "vitest";

const run = prepareSignedInRun();

const getDevice = (name: string) =>
  run
    .getLocation()
    .get("devices")
    .find((device) => device.get("name") === name);
const getPhones = () => Store.session?.get("phones");

const forms: [string, () => Promise<Schema> | undefined, object, () => unknown][] = [
  [
    "a device",
    () => getDevice("Sales Floor")?.createEditSchema(),
    { name: "Showroom" },
    () => run.server.findDevice(11),
  ],
  [
    "a building",
    () => run.getLocation().createEditSchema(),
    { name: "Corner Store", postal_code: "62702" },
    () => run.server.account.buildings[0],
  ],
  [
    "a phone",
    () => getPhones()?.first()?.createEditSchema(),
    { name: "Kitchen Tablet", can_manage_locks: false },
    () => run.server.account.phones[0],
  ],
  [
    "a new phone",
    () => getPhones()?.getChildSchema(),
    { name: "Day Shift", can_manage_locks: true },
    () => run.server.account.phones.at(-1),
  ],
];

test.each(forms)("the submitted values of the form for %s are saved", async (_, open, values, getResult) => {
  const form = await open();
  if (!form) throw new Error("There is no such form");
  form.set(values);
  expect(await form.commit()).not.toHaveProperty("serverErrors");
  expect(getResult()).toMatchObject(values);
});

test("an empty or duplicate name is refused with an error for that field, and isn't saved", async () => {
  const [phone] = run.server.account.phones;
  const { name } = phone;
  const form = await getPhones()?.first()?.createEditSchema();
  if (!form) throw new Error("The phone can't be edited");
  // Removes the app's own validations, so that the app sends the empty name to the server.
  form.validations = {};
  const commit = async (name: string) => {
    form.set({ name });
    const { serverErrors } = (await form.commit()) as { serverErrors?: object };
    return readServerFieldErrors(serverErrors);
  };
  expect(await commit(" ")).toEqual({ name: ["Name is required"] });
  expect(await commit("Night Shift")).toEqual({ name: ["There is another user with this name"] });
  expect(phone.name).toBe(name);
});

test("the members of a group can be changed, and a new group gets the chosen members", async () => {
  const form = await getDevice("Offices")?.createEditSchema();
  form?.set({ name: "Front", devices: [14, 12] });
  await form?.commit();
  const { members } = run.server.findDevice(20);
  expect(members?.map(({ name }) => name)).toEqual(["Front Office", "Stock Room"]);

  await run.getLocation().getChildSchema("group", async (newForm) => {
    newForm.set({ name: "Back", devices: [13, 15] });
    await newForm.commit();
  });
  const groups = run.server.account.buildings[0].devices.filter((device) => device.members);
  expect(groups.map(({ name, members }) => [name, members?.length])).toContainEqual(["Back", 2]);
});
