import { startLocalServer } from "local_server/server";
import { expect, test } from "vitest";
import { findFaultsInDark, findFaultsInLight } from "./support/findFaults";
import { openApp, useBrowser } from "./support/openApp";

useBrowser();

/** Brand colours, fixed for small texts too: the names of the setpoints on a tile's band. */
const FIXED = { heat: "#e2231a on #f0f0f0", cool: "#188fcb on #f0f0f0" };

test.each([
  ["light", "false", [FIXED.cool, FIXED.heat]],
  ["dark", "true", []],
])("the way to a thermostat is open to everybody, in %s colours", async (_, dark_mode, accepted) => {
  const server = await startLocalServer();
  const stored = { dark_mode };
  const findFaults = dark_mode === "true" ? findFaultsInDark : findFaultsInLight;

  const { page: demo } = await openApp({ server, stored });
  await demo.getByText("Explore Demo").waitFor();
  expect(await findFaults(demo)).toEqual([]);
  await demo.getByText("Explore Demo").tap();
  await demo.getByText("Demo mode allows you to navigate").waitFor();
  await demo.getByText("OK").tap();
  await demo.locator(".tile").first().waitFor();
  expect(await findFaults(demo)).toEqual(accepted);

  const { page } = await openApp({ server, stored, signedIn: true });
  await page.getByText("Sales Floor").waitFor();
  expect(await findFaults(page)).toEqual(accepted);
  await page.getByText("Sales Floor").tap();
  await page.getByText("Fan Mode").waitFor();
  expect(await findFaults(page)).toEqual([]);
  await server.close();
});
