import { history } from "orvela_mobile/history";
import { field, press, route } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();

const text = (shown: string) => page.getByText(shown, { exact: true });
const name = field("Name");
const sent = (call: RegExp) => server.requests.filter(({ method, path }) => call.test(`${method} ${path}`));
const listAutomations = () =>
  server.account.buildings[0].automations.map(({ name, time, enabled, steps }) =>
    [name, time, enabled, ...steps.map(({ action, device }) => `${action} ${device.name}`)].join(", "),
  );

/** Opens the list of automations, to which no screen links, and then taps the texts in `path` one after the other. */
async function openAutomations(...path: string[]) {
  await open();
  history.push("/app/automations");
  for (const target of path) await tap(text(target));
}

async function choose(field: string, option: string) {
  await tap(page.getByRole("button", { name: new RegExp(`^${field}`) }));
  await tap(text(option).last());
}

test("an automation can be created, run, disabled and deleted, even with a slow server", async () => {
  await openAutomations();
  server.misbehave(/automations|drafts/, { late: 500 });
  await press("New Automation");
  await tap(text("Turn on"));
  await choose("Device", "Lobby Lights");
  await press("Finish");
  await expect.element(text("Add more options")).toBeVisible();
  await name.fill("Closing Time");
  await choose("When", "At noon");
  await press("Save");
  await expect.element(name).toHaveAccessibleDescription("There is another automation with this name");
  await name.fill("Lunch");
  await press("Save");

  await tap(text("Lunch"));
  expect(listAutomations().at(-1)).toBe("Lunch, At noon, true, Turn on Lobby Lights");
  await press("Run Now");
  await expect.poll(() => server.account.buildings[0].automations[1].runs.length).toBe(1);
  await tap(text("Enabled"));
  await expect.poll(() => listAutomations().at(-1)).toBe("Lunch, At noon, false, Turn on Lobby Lights");

  await press("Delete");
  await press("OK");
  await expect.poll(route).toBe("/app/automations");
  await expect.element(text("Lunch")).not.toBeInTheDocument();
  await expect.element(text("Closing Time")).toBeVisible();
});

test("changes that are made while an earlier change is being sent are saved too", async () => {
  await openAutomations("Closing Time", "Edit");
  const answer = server.misbehave("PUT /mobile/drafts/", "held");
  await name.fill("Good Night");
  await choose("When", "At noon");
  await expect.poll(() => sent(/^PUT .*drafts/).length).toBe(1);
  await name.fill("Good Night, All");
  await press("Save");
  expect(sent(/commit$/)).toEqual([]);
  answer();

  await expect.element(text("At noon, Turn off Store Sign, Turn off Storage Light")).toBeVisible();
  expect(sent(/commit$/).map(({ body }) => [body.name, body.time])).toEqual([["Good Night, All", "At noon"]]);
});

test("an option that the user has chosen is sent to the server at once", async () => {
  await openAutomations("Closing Time", "Edit");
  await choose("When", "At noon");
  await expect.poll(() => server.account.drafts[0].time).toBe("At noon");
});

test("a step isn't added twice if only the request for the list of steps has failed", async () => {
  await openAutomations("Closing Time", "Edit");
  await tap(text("Turn on"));
  await choose("Device", "Lobby Lights");
  server.misbehave(/GET .*drafts.1$/, { error: 500 }, 1);
  await press("Finish");
  const failure = text("The service could not do that.").first();
  await expect.element(failure).toBeVisible();
  // Waits until the toast has disappeared, since it covers the buttons.
  await expect.element(failure).not.toBeInTheDocument();
  await press("Finish");
  await expect.element(text("Turn on Lobby Lights")).toBeVisible();
  expect(server.account.drafts[0].steps).toHaveLength(3);
});

test("a step is only removed once, and the form keeps what was entered", async () => {
  await openAutomations("Closing Time", "Edit");
  await name.fill("");
  const answer = server.misbehave("DELETE", "held");
  for (const _ of ["first", "second"]) {
    await tap(text("Turn off Store Sign"));
    await press("OK");
  }
  answer();
  await expect.element(text("Turn off Store Sign")).not.toBeInTheDocument();
  await expect.element(text("Turn off Storage Light")).toBeVisible();
  await expect.element(name).toHaveValue("");
  expect(sent(/^DELETE/).length).toBe(1);
});

test("a new name is kept even if the automation can't be fetched after saving", async () => {
  await openAutomations("Closing Time", "Edit");
  await name.fill("Good Night");
  server.misbehave("GET", { error: 500 });
  await press("Save");
  await tap(text("Enabled"));
  await expect
    .poll(listAutomations)
    .toEqual(["Good Night, At sunset, false, Turn off Store Sign, Turn off Storage Light"]);
});

test("an automation keeps its name if its form has no field for it", async () => {
  const draft = `${server.address}/mobile/drafts/1`;
  const links = { self: { href: draft }, commit: { href: `${draft}/commit`, method: "POST" } };
  const form = { title: "Change the Time", fields: [], _links: links };
  server.misbehave("POST /mobile/automations/1/drafts", { body: JSON.stringify({ result: form }) });
  server.misbehave("POST /mobile/drafts/1/commit", { body: JSON.stringify({ result: {} }) });
  await openAutomations("Closing Time", "Edit");
  await expect.element(text("Change the Time")).toBeVisible();
  server.misbehave("GET", { error: 500 });
  await press("Save");
  await expect.element(text("Closing Time")).toBeVisible();
});

test("an automation that could not be disabled is shown as enabled", async () => {
  await openAutomations("Closing Time");
  server.misbehave("PUT /mobile/automations/", { error: 500 }, 1);
  await tap(text("Enabled"));
  await expect.element(text("The service could not do that.").first()).toBeVisible();
  await expect.element(page.getByRole("checkbox", { name: "Enabled" })).toBeChecked();
});
