import { Store } from "orvela_mobile/flux_like/store";
import { startSignedInApp } from "orvela_mobile/testing/startApp";
import { find } from "ov-components/testing/find";
import { finger } from "ov-components/testing/realInput";
import { tap, waitForPlace } from "ov-components/testing/tap";
import { expect, test } from "vitest";
import { page } from "vitest/browser";

const { server, open } = startSignedInApp();

const getVolume = () => server.findDevice(41).features[0].fields.volume;
const sentVolumes = () =>
  server.requests.filter(({ path }) => path.endsWith("/set_volume")).map(({ body }) => body.volume);
const handle = () => find('[role="slider"][aria-label="Volume"]');
const volumeButton = page.getByRole("button", { name: "Volume" });

test("the volume slider of a tile sets the last chosen volume, and then disappears", async () => {
  await open();
  await tap(volumeButton);
  const start = await waitForPlace(handle);
  server.misbehave("/set_volume", { late: 300 });
  await finger.down(start);
  for (const right of [10, 20, 30, 40, 15]) {
    await finger.move({ ...start, x: start.x + right });
    finger.rest(60);
  }
  await finger.up();
  const volume = Number(handle()?.ariaValueNow);
  expect(volume).toBeGreaterThan(30);
  await expect.poll(getVolume).toBe(volume);
  expect(sentVolumes().length).toBeLessThan(5);
  await expect.element(volumeButton).toBeVisible();
  expect(Store.locationPolling.disableStack).toBe(0);
});

test("the old volume is restored if the user has scrolled the page instead of moving the slider", async () => {
  await open("Lobby Speaker");
  const { x, y } = await waitForPlace(handle);
  await finger.scroll({ x: x + 60, y }, 100);
  await expect.poll(() => sentVolumes().length).toBeGreaterThan(0);
  await expect.poll(getVolume).toBe(30);
  expect(handle()?.ariaValueNow).toBe("30");
});
