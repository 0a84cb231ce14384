import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import { field, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";

const { server, open } = startSignedInApp();
const rename = (name: string) => userEvent.fill(field("Name"), name);

test("a building that was renamed has its new name everywhere, and the form is gone", async () => {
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
    "a required field that another one hides",
    {
      type: "text",
      required: true,
      hideIf: { operator: "one_of", fieldName: "name", argument: ["Corner Store"] },
    },
  ],
  ["a typed number that the server may find too small", { type: "number", min: 1, value: "0" }],
  ["a telephone number that it may find too long", { type: "tel", maxLength: 3, value: "555-0100" }],
])("a building is saved with %s", async (_, field) => {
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

test("a group is renamed, and deleted after a question", async () => {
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
