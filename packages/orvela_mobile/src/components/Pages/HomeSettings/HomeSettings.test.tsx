import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import { field, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";

const { server, open } = startSignedInApp();

test("the settings of a building can be saved, and another company's access can be removed", async () => {
  await open();
  history.push("/app/settings/home-settings");
  await tap(page.getByRole("button", { name: "Remove Lumen Maintenance" }));
  await press("Remove");
  await expect.element(page.getByText("Lumen Maintenance")).not.toBeInTheDocument();
  await expect.element(page.getByText("Harvest Energy Reports")).toBeVisible();

  await userEvent.fill(field("Contact"), "Night Shift");
  await tap(page.getByRole("button", { name: "Save" }));
  await expect.poll(() => history.location.pathname).toBe("/app/home");
  expect(server.account.buildings[0]).toMatchObject({ contact: "Night Shift", integrations: [{ id: 1 }] });
});

test("Back hides the spinner while the settings are loading", async () => {
  await open();
  const answer = server.misbehave("GET /mobile/houses/1", "held");
  history.push("/app/settings/home-settings");
  await expect.poll(() => Store.spinnerShown).toBe(true);
  history.goBack();
  await expect.poll(() => Store.spinnerShown).toBe(false);
  answer();
});
