/** Somebody without an account looks around. */
import { startLocalServer } from "local_server/server";
import { expect, test } from "vitest";
import { desktop, openApp, phone, useBrowser } from "./support/openApp";

useBrowser();

test.each([
  ["a phone by touch", phone, 2],
  ["a desktop by mouse", desktop, 3],
])("from the welcome page into the demo building, on %s", async (_, device, tilesInFirstRow) => {
  const server = await startLocalServer();
  const { page, route, complaints } = await openApp({ device, server });
  const press = (name: string) => {
    const button = page.getByRole("button", { name, exact: true });
    return device.hasTouch ? button.tap() : button.click();
  };

  await press("Explore Demo");
  const greeting = page.getByText("Demo mode allows you to navigate");
  await greeting.waitFor();
  expect(await route()).toBe("/app/home");
  await press("OK");
  await greeting.waitFor({ state: "detached" });

  expect(await page.locator(".tile-title").allTextContents()).toEqual([
    "Springfield",
    "Clearwater",
    "Parker Grove",
  ]);
  const boxes = await Promise.all((await page.locator(".tile").all()).map((tile) => tile.boundingBox()));
  expect(boxes.filter((box) => box?.y === boxes[0]?.y)).toHaveLength(tilesInFirstRow);
  expect(complaints).toEqual([]);
  await server.close();
});
