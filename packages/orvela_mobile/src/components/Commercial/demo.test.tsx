/** Using the demo without an account. */
import { history } from "orvela_mobile/history";
import { http } from "orvela_mobile/http/client";
import { startSignedOutApp } from "orvela_mobile/testing/startApp";
import { find } from "ov-components/testing/find";
import { click, tap } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

startSignedOutApp();
http.answerDelay = 0;

test.each([
  // Tests the mouse before the touch screen, since the app ignores mouse events for a second after a touch.
  ["a desktop by mouse", 1280, 800, click, 3],
  ["a phone by touch", 390, 844, tap, 2],
])("the user can enter, try out and leave the demo on %s", async (_, width, height, act, tilesInFirstRow) => {
  await page.viewport(width, height);
  const press = (name: string) => act(page.getByRole("button", { name, exact: true }));
  const listTexts = (selector: string) =>
    [...document.querySelectorAll(selector)].map(({ textContent }) => textContent);

  await press("Explore Demo");
  const greeting = page.getByText("Demo mode allows you to navigate");
  await expect.element(greeting).toBeVisible();
  expect(history.location.pathname).toBe("/app/home");
  await expect.poll(() => listTexts(".tile-title")).toEqual(["Springfield", "Clearwater", "Parker Grove"]);
  await press("OK");
  await expect.element(greeting).not.toBeInTheDocument();

  const tops = [...document.querySelectorAll(".tile")].map((tile) => tile.getBoundingClientRect().top);
  expect(tops.filter((top) => top === tops[0])).toHaveLength(tilesInFirstRow);

  await act(page.getByText("Springfield"));
  const details = () => find('[data-component-name="ScrollableAreaWithPullToRefresh"]')?.textContent ?? "";
  await expect.poll(details).toMatch(/75°.*Cooling.*75°.*70°.*Auto.*Auto.*Occupied/);
  const heat = () => find('[data-component-name="PrecisionSlider"]', "Heat To")?.textContent;
  await act(page.getByRole("button", { name: "up" }).last());
  await expect.poll(heat).toContain("71°");
  // Waits until the old setpoint is shown again, since the demo doesn't keep changes.
  await expect.poll(heat).toContain("70°");

  await press("System Mode: Auto");
  await press("Heating");
  await press("No");
  await expect.element(page.getByRole("button", { name: "System Mode: Auto" })).toBeVisible();

  await press("History");
  await expect.poll(() => find(".highcharts-root")).toBeDefined();
  await press("Back");
  await press("Settings");
  await act(page.getByText("Temperature Scale"));
  await press("C");
  await expect.element(page.getByRole("button", { name: "Temperature Scale: F" })).toBeVisible();
  await press("Back");
  await press("Setpoints");
  await act(page.getByRole("button", { name: "up" }).first());
  await press("Apply");
  await press("No");
  await expect.element(page.getByText("Setpoints saved successfully.").first()).toBeInTheDocument();

  await press("Back");
  await expect.element(page.getByText("Clearwater")).toBeVisible();
  if (act === tap) await press("Menu");
  await act(page.getByText("Exit Demo"));
  await expect.poll(() => history.location.pathname).toBe("/welcome");
  await expect.element(page.getByRole("button", { name: "Log In" })).toBeVisible();
});
