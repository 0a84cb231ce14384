/** Somebody without an account looks around. */
import { startLocalServer } from "local_server/server";
import type { Locator } from "playwright-core";
import { expect, test } from "vitest";
import { desktop, openApp, phone, useBrowser } from "./support/openApp";

useBrowser();

test.each([
  ["a phone by touch", phone, 2],
  ["a desktop by mouse", desktop, 3],
])("through the demo building and out again, on %s", async (_, device, tilesInFirstRow) => {
  const server = await startLocalServer();
  const { page, route, complaints } = await openApp({ device, server });
  const press = (target: string | Locator) => {
    const place =
      typeof target === "string" ? page.getByRole("button", { name: target, exact: true }) : target;
    return device.hasTouch ? place.tap() : place.click();
  };

  await press("Explore Demo");
  const greeting = page.getByText("Demo mode allows you to navigate");
  await greeting.waitFor();
  expect(await route()).toBe("/app/home");
  await press("OK");
  await greeting.waitFor({ state: "detached" });

  const titles = page.locator(".tile-title");
  expect(await titles.allTextContents()).toEqual(["Springfield", "Clearwater", "Parker Grove"]);
  const boxes = await Promise.all((await page.locator(".tile").all()).map((tile) => tile.boundingBox()));
  expect(boxes.filter((box) => box?.y === boxes[0]?.y)).toHaveLength(tilesInFirstRow);

  await press(titles.getByText("Springfield"));
  const details = page.locator('[data-component-name="ScrollableAreaWithPullToRefresh"]');
  await details.getByText("Occupied").waitFor();
  expect(await details.textContent()).toMatch(/75°.*Cooling.*75°.*70°.*Auto.*Auto.*Occupied/);
  const heat = page.locator('[data-component-name="PrecisionSlider"]', { hasText: "Heat To" });
  await press(heat.getByRole("button", { name: "up" }));
  await heat.getByText("71°").waitFor();
  // The demo keeps nothing.
  await heat.getByText("70°").waitFor();

  await press("System Mode: Auto");
  await press("Heating");
  await press("No");
  await page.getByText("Changing System Mode to Heating").waitFor();
  await page.getByRole("button", { name: "System Mode: Auto" }).waitFor();

  await press("Back");
  await titles.getByText("Clearwater").waitFor();
  if (device.hasTouch) await press("Menu");
  await press(page.getByText("Exit Demo"));
  await expect.poll(route).toBe("/welcome");
  await page.getByRole("button", { name: "Log In" }).waitFor();

  expect(complaints).toEqual([]);
  await server.close();
});
