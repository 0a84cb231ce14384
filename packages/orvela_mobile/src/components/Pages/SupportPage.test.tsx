import { buildSettings } from "orvela_mobile/build_settings";
import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { clearHistoryAndPush } from "orvela_mobile/history";
import { field } from "orvela_mobile/testing/screen";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";

const { server, open } = startSignedInApp();

const listRows = () =>
  [...document.querySelectorAll("[data-component-prop-id=support] button")].map((row) => row.textContent);

test("the page offers the configured support and, while online, the transfer of the account", async () => {
  buildSettings.support = { email: "help@orvela.example" };
  await open();
  clearHistoryAndPush("/app/support");
  await expect.element(page.getByText("Account: owner")).toBeVisible();
  expect(listRows()).toEqual(["Email Support", "Open Source Licenses", "Transfer Account"]);
  buildSettings.support = {};

  await tap(page.getByText("Transfer Account"));
  await userEvent.fill(field("Password"), server.account.password);
  await tap(page.getByText("OK", { exact: true }));
  await expect.element(page.getByText("We have sent the new owner an e-mail.").first()).toBeInTheDocument();

  setValueAtPath("isNetworkConnected", false);
  await expect.poll(listRows).toEqual(["Open Source Licenses"]);
});

test("each package in the app shows its licence", async () => {
  await open();
  clearHistoryAndPush("/app/open-source-license-info");
  await tap(page.getByText(/^react-dom/));
  await expect.element(page.getByText(/Permission is hereby granted/)).toBeVisible();
});
