import { Store } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { button, expectText, field, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";

const { server, open } = startSignedInApp();
const rename = (name: string) => userEvent.fill(field("Name"), name);

test("saving a building's new name closes the form, and the dashboard shows the name", async () => {
  await open();
  const editSchema = await Store.appState?.currentLocation?.createEditSchema();
  if (editSchema) history.push("/app/buildings/edit", { editSchema });
  await rename("Corner Store");
  await press("Save");
  await expect.element(page.getByText("Corner Store")).toBeVisible();
  expect(history.location.pathname).toBe("/app/home");
  expect(server.account.buildings[0].name).toBe("Corner Store");
});

test.each([
  [
    "an empty required field that is hidden",
    {
      type: "text",
      required: true,
      hideIf: { operator: "one_of", fieldName: "name", argument: ["Corner Store"] },
    },
  ],
  ["a number below the minimum", { type: "number", min: 1, value: "0" }],
  ["a telephone number above the maximum length", { type: "tel", maxLength: 3, value: "555-0100" }],
])("a building can be saved with %s", async (_, field) => {
  await open();
  const form = {
    fields: [
      { name: "name", type: "text", label: "Name" },
      { name: "detail", label: "Detail", ...field },
    ],
    _links: { commit: { href: `${server.address}/mobile/houses/1/edit`, method: "PUT" } },
  };
  server.misbehave("GET /mobile/houses/1/edit", { body: JSON.stringify({ result: form }) });
  const editSchema = await Store.appState?.currentLocation?.createEditSchema();
  if (editSchema) history.push("/app/buildings/edit", { editSchema });
  await rename("Corner Store");
  await press("Save");
  await expect.poll(() => server.account.buildings[0].name).toBe("Corner Store");
});

test("a group can be renamed, and deleted after a confirmation", async () => {
  await open("Offices");
  await press("Edit");
  await rename("Back Rooms");
  await press("Save");

  await open("Back Rooms");
  await press("Edit");
  await press("Delete");
  await expect.element(page.getByText("Are you sure you want to delete this?")).toBeVisible();
  await tap(page.getByRole("button", { name: "Delete" }).last());
  await expect.element(page.getByText("Front Office")).toBeVisible();
  await expect.element(page.getByText("Back Rooms")).not.toBeInTheDocument();
});

test.each([
  {
    change: "a new building",
    async make() {
      await open();
      clearHistoryAndPush("/app/buildings");
      await press("New Building");
      await rename("Annex");
      await press("Save");
    },
    shown: "Annex",
  },
  {
    change: "a new contact",
    async make() {
      await open();
      clearHistoryAndPush("/app/alerts");
      await press("Users");
      await press("New Contact");
      await rename("Lee Park");
      await userEvent.fill(field("Phone Number"), "217 555 0188");
      await press("Save");
    },
    shown: "Lee Park",
  },
  {
    change: "a deleted contact",
    async make() {
      await open();
      clearHistoryAndPush("/app/alerts");
      await press("Users");
      await tap(page.getByRole("button", { name: "Delete" }).last());
      await press("Delete");
    },
    gone: "Night Watch",
  },
  {
    change: "a new code",
    async make() {
      await open("Front Door", "Set User Codes");
      await press("Add User Code");
      await rename("Night Shift");
      await userEvent.fill(page.getByLabelText("Code", { exact: true }), "0042");
      await press("Save");
    },
    shown: "Night Shift",
  },
  {
    change: "a deleted code",
    async make() {
      await open("Front Door", "Set User Codes", "Manager");
      await press("Delete");
      await press("Yes, Delete");
    },
    gone: "Manager",
  },
])("$change: after a lost answer, a message says so, and the list is up to date", async (each) => {
  server.work.duration = 0;
  server.misbehave(/^(POST|DELETE) .*(houses|contacts|user_codes)/, { answer: "drop" }, 1);
  await each.make();
  await expectText("No answer: it isn't known whether your change got through.");
  if (!history.location.pathname.endsWith("/users")) await press("Back");
  if (each.shown) await expectText(each.shown);
  else await expect.element(page.getByText(each.gone ?? "")).not.toBeInTheDocument();
});

const NEW_THINGS = {
  async building() {
    clearHistoryAndPush("/app/buildings");
    await press("New Building");
  },
  async user() {
    clearHistoryAndPush("/app/phones");
    await press("New User");
  },
  async contact() {
    clearHistoryAndPush("/app/alerts");
    await press("Users");
    await press("New Contact");
    await userEvent.fill(field("Phone Number"), "217 555 0188");
  },
  async group() {
    clearHistoryAndPush("/app/groups/add");
    await press("Stock Room");
  },
  async code() {
    server.work.duration = 0;
    await open("Front Door", "Set User Codes");
    await press("Add User Code");
    await userEvent.fill(page.getByLabelText("Code", { exact: true }), "0042");
  },
};

test.each(Object.entries(NEW_THINGS))(
  "a %s is only created once, even if the user saves again after lost requests and answers",
  async (_, begin) => {
    await open();
    await begin();
    await rename("Annex");
    const { buildings, phones, contacts } = server.account;
    const countMade = () => {
      const { devices } = buildings[0];
      const codes = devices.flatMap((device) => device.codes ?? []);
      return [...buildings, ...devices, ...codes, ...phones, ...contacts].filter(
        ({ name }) => name === "Annex",
      ).length;
    };
    const posts = /^POST .*(houses|phones|contacts|groups|user_codes)$/;

    // Saves twice without success: the first request doesn't reach the server, and the reply to the second is lost.
    for (const [trouble, made] of [
      ["drop", 0],
      [{ answer: "drop" }, 1],
    ] as const) {
      server.misbehave(posts, trouble, 1);
      await press("Save");
      await expect.poll(() => Store.spinnerShown).toBe(false);
      await expect.poll(countMade).toBe(made);
    }
    server.requests.length = 0;
    await press("Save");
    await expect.element(button("Save")).not.toBeInTheDocument();
    await expectText("Annex");
    expect(server.requests.filter(({ method, path }) => posts.test(`${method} ${path}`))).toEqual([]);
    expect(countMade()).toBe(1);
    await expect.element(page.getByText("it isn't known whether")).not.toBeInTheDocument();
  },
);
