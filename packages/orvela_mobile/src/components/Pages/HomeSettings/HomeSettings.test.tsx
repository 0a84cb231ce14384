import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import { field, press } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";

const { server, open } = startSignedInApp();

test("a building's settings are saved, and a service of others loses its access after a question", async () => {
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

test("whoever doesn't wait for the settings finds the dashboard free", async () => {
  await open();
  const answer = server.misbehave("GET /mobile/houses/1", "held");
  history.push("/app/settings/home-settings");
  await expect.poll(() => Store.spinnerShown).toBe(true);
  history.goBack();
  await expect.poll(() => Store.spinnerShown).toBe(false);
  answer();
});
