import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { clearHistoryAndPush, history } from "orvela_mobile/history";
import { button, press, route } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { sleep } from "ov-components/utils/sleep";
import { expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();

const FRONT_DOOR = 31;
const field = (name: string) => page.getByLabelText(name, { exact: true });
const listCodes = () => server.findDevice(FRONT_DOOR).codes?.map(({ name, code }) => `${name} ${code}`);
const countProgress = () => server.requests.filter(({ path }) => path.includes("/backstage/")).length;

async function openCodes(...path: string[]) {
  await open("Front Door", "Set User Codes");
  for (const name of path) await press(name);
}

test("a user code can be added, corrected after a refusal, renamed and deleted, even with a slow server", async () => {
  await open("Front Door");
  server.misbehave("/user_codes", { late: 500 });
  server.misbehave("/backstage/", { late: 500 });
  await tap(page.getByText("Set User Codes"));
  await press("Add User Code");
  await expect.element(button("Delete")).not.toBeInTheDocument();
  await field("Name").fill("Night Shift");
  await field("Code").fill("2580");
  await press("Save");
  await expect.element(page.getByText("Saving user code...")).toBeVisible();
  await expect
    .element(page.getByText("Front Door refused the code: somebody has it already.").first())
    .toBeVisible();

  await expect.element(field("Name")).toHaveValue("Night Shift");
  await field("Code").fill("0042");
  // The lock stores the code, but the answer is lost. The next "Save" must not repeat the earlier refusal.
  server.misbehave(/^POST .*user_codes$/, { answer: "drop" }, 1);
  await press("Save");
  await expect.poll(listCodes).toContain("Night Shift 0042");
  await press("Save");
  await press("Night Shift");
  expect(listCodes()).toEqual(["Manager 2580", "Cleaning Crew 0137", "Night Shift 0042"]);

  await field("Name").fill("Late Shift");
  await press("Save");
  await press("Late Shift");

  await press("Delete");
  await press("Yes, Delete");
  await expect.element(page.getByText("Removing user code")).toBeVisible();
  await expect.element(button("Add User Code")).toBeVisible();
  await expect.element(button("Late Shift")).not.toBeInTheDocument();
  expect(listCodes()).toEqual(["Manager 2580", "Cleaning Crew 0137"]);
});

test("a code isn't reported as refused forever if it was saved again while the lock was still storing it", async () => {
  server.work.duration = 2000;
  await openCodes("Add User Code");
  await field("Name").fill("Night Shift");
  await field("Code").fill("0042");
  server.misbehave(/^POST .*user_codes$/, { answer: "drop" }, 1);
  await press("Save");
  await expect.element(page.getByText("No answer").first()).toBeVisible();
  // The lock refuses this attempt, since it has stored the code by then.
  await press("Save");
  await expect.element(page.getByText("somebody has it already").first()).toBeVisible();
  await press("Save");
  await expect.element(button("Night Shift")).toBeVisible();
  expect(route()).toBe("/app/devices/user-codes");
});

test("a user who leaves while the lock saves a code isn't taken back, and the requests for the progress end", async () => {
  server.work.duration = 2000;
  await openCodes("Manager", "Save");
  await expect.poll(countProgress).toBe(1);
  // A poll must not load the list of codes now, since the progress page is shown instead of the list.
  Dispatch("LOCATION_POLL_TIMER");
  expect(server.requests.filter(({ path }) => path.endsWith("/user_codes"))).toHaveLength(1);
  clearHistoryAndPush("/app/home");
  const count = countProgress();
  // Waits longer than the lock needs to store a code, to show that nothing changes afterwards.
  await sleep(2500);
  expect([countProgress(), route()]).toEqual([count, "/app/home"]);
});

test("a list that was opened while the lock was saving a code shows the change after a later poll", async () => {
  server.work.duration = 60_000;
  await openCodes("Manager");
  await field("Name").fill("Owner");
  await press("Save");
  await expect.poll(countProgress).toBe(1);
  clearHistoryAndPush("/app/home");
  await openCodes();
  await expect.element(button("Manager")).toBeVisible();
  vi.setSystemTime(Date.now() + server.work.duration);
  onTestFinished(() => void vi.useRealTimers());
  const readAnew = () => {
    Dispatch("LOCATION_POLL_TIMER");
    return button("Owner").query();
  };
  await expect.poll(readAnew, { interval: 500 }).not.toBeNull();
});

test("an error from the server is shown at its field, and the form stays open", async () => {
  await openCodes("Manager");
  const refusal = { result: { serverErrors: { name: ["This name is taken"] } } };
  server.misbehave("PUT", { body: JSON.stringify(refusal) });
  await press("Save");
  await expect.element(field("Name")).toHaveAccessibleDescription("This name is taken");
  expect(route()).toBe("/app/devices/user-codes/edit");
});

test("a temporary code is validated, can be corrected if the lock refuses it, and can be removed", async () => {
  await open("Front Door", "Temporary Code");
  server.misbehave("_temporary", { late: 500 });
  for (const [code, error] of [
    ["", "Code is required"],
    ["123", "Code must be 4 characters"],
    ["1.23", "Only digits are allowed"],
  ]) {
    await field("Code").fill(code);
    await press("Save");
    await expect.element(field("Code")).toHaveAccessibleDescription(error);
  }
  await field("Code").fill("2580");
  await expect.element(field("Code")).not.toHaveAccessibleDescription("Only digits are allowed");
  await press("Save");
  await expect
    .element(page.getByText("Front Door refused the code: somebody has it already.").first())
    .toBeVisible();
  await field("Code").fill("0042");
  await press("Save");

  await tap(page.getByText("****"));
  await press("OK");
  await expect.element(page.getByText("****")).not.toBeInTheDocument();
  const sent = server.requests.filter(({ path }) => path.endsWith("/set_temporary"));
  expect(sent.map(({ body }) => body)).toEqual([{ code: "2580" }, { code: "0042" }]);
});

test("if the user codes can't be loaded, a message is shown instead of an empty list", async () => {
  await open("Front Door");
  server.misbehave("/user_codes", { error: 500 }, 1);
  await tap(page.getByText("Set User Codes"));
  await expect.element(page.getByText("The user codes could not be loaded.").first()).toBeVisible();
  await expect.element(button("Add User Code")).not.toBeInTheDocument();
});

test("Back hides the spinner while the user codes are loading", async () => {
  await open("Front Door");
  const answer = server.misbehave("/user_codes", "held");
  await press("Set User Codes");
  const covered = page.getByText("Loading user codes");
  await expect.element(covered).toBeVisible();
  history.goBack();
  await expect.element(covered, { timeout: 5000 }).not.toBeInTheDocument();
  answer();
});
