import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { desktop, openApp, useBrowser } from "./support/openApp";
import { useServer } from "./support/useServer";

useBrowser();
const server = await useServer();

/** The app's requests that open or stop a camera feed, without those that load its pictures. */
const feedRequests = () =>
  server.requests
    .map(({ method, path }) => `${method} ${path.replace(/\d+-\d+/, "FEED")}`)
    .filter((request) => /_url$|FEED/.test(request));

async function watch(page: Page, name: string) {
  const tile = page.locator("[data-component-name=DeviceTile]", { hasText: name });
  await tile.getByText("Show Video").tap();
  await page.locator("[data-is-playing=true]").waitFor();
  await page.getByText(/^Loading/).waitFor({ state: "detached" });
}

/** Zooms the picture to twice its size with two fingers. */
async function spreadFingers(page: Page) {
  const fingers = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", distance?: number) =>
    fingers.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: distance
        ? [-1, 1].map((side) => ({ x: 180 + side * distance, y: 400, id: side + 1 }))
        : [],
    });
  await touch("touchStart", 40);
  await touch("touchMove", 60);
  await touch("touchMove", 80);
  await touch("touchEnd");
}

/** Lets videos start only after a tap, as the web views of phones in power-saving mode do. */
const START_WITH_TAPS_ONLY = `
  const { play } = HTMLMediaElement.prototype;
  HTMLMediaElement.prototype.play = function () {
    if (window.event?.type === "touchend") return play.call(this);
    return Promise.reject(new DOMException("Nobody has tapped", "NotAllowedError"));
  };`;

const setHidden = (page: Page, isHidden: boolean) =>
  page.evaluate((isHidden) => {
    Object.defineProperty(document, "hidden", { value: isHidden, configurable: true });
    document.dispatchEvent(new Event("visibilitychange"));
  }, isHidden);

/** Hides the page for `duration` milliseconds, during which none of its timers run. */
async function lookAway(page: Page, duration: number) {
  await setHidden(page, true);
  await page.clock.fastForward(duration);
  await setHidden(page, false);
}

function countInversions(picture: Node) {
  let count = 0;
  for (let each = picture as Element | null; each; each = each.parentElement)
    if (getComputedStyle(each).filter.includes("invert")) count += 1;
  return count;
}

test("a camera can be zoomed, turned and recorded without opening its feed again", async () => {
  const { page, route, complaints } = await openApp({ server, signedIn: true });
  await watch(page, "Door Camera");
  const picture = await page.locator("canvas").elementHandle();

  await spreadFingers(page);
  await expect.poll(() => picture?.evaluate((canvas) => canvas.getBoundingClientRect().width)).toBe(780);
  await page.getByLabel("Turn right").tap();
  await expect.poll(() => server.requests.at(-1)?.path).toBe("/mobile/devices/40/pan_tilt/right");
  await page.getByLabel("Record").tap();
  await expect.poll(() => server.account.feeds[0].isRecording).toBe(true);
  await page.setViewportSize({ width: 844, height: 390 });
  expect(await picture?.evaluate((canvas) => canvas.isConnected)).toBe(true);

  await page.getByLabel("Stop").tap();
  await expect.poll(route).toBe("/app/home");
  await expect.poll(feedRequests).toEqual(["GET /mobile/devices/40/jpeg_url", "GET /feeds/Stop/FEED"]);
  expect(complaints).toEqual([]);
});

test("the buttons over a camera's picture stay while a screen reader is running", async () => {
  const { page, route } = await openApp({ server, signedIn: true });
  await page.clock.install();
  await page.evaluate('Dispatch("SCREEN_READER_RUNNING_CHANGED", true)');
  await watch(page, "Door Camera");
  await page.clock.runFor(6000);
  await page.waitForTimeout(300);
  await page.getByRole("button", { name: "Back" }).tap({ timeout: 2000 });
  await expect.poll(route).toBe("/app/home");
});

test("the stream of an HD camera continues after the web view paused it, and a message appears when it is lost", async () => {
  const { page, route } = await openApp({ server, signedIn: true });
  await watch(page, "Street Camera");
  const getTime = () => page.locator("video").evaluate((element: HTMLVideoElement) => element.currentTime);
  // Pauses the video, as some web views do in the background. The app must then continue the video.
  await page.locator("video").evaluate((element: HTMLVideoElement) => element.pause());
  const start = await getTime();
  await expect.poll(getTime).toBeGreaterThan(start + 2);

  server.misbehave("/feeds/hls", "drop");
  await page.getByText("Buffering...").waitFor();
  await page.getByText("The video stream has ended.").first().waitFor();
  expect(await route()).toBe("/app/home");
  await expect.poll(feedRequests).toEqual(["GET /mobile/devices/59/hd_url", "POST /mobile/feeds/FEED/stop"]);
});

test.each([
  ["doesn't open causes an error message after 30 seconds", false],
  ["opens late causes an error message after 15 seconds without a picture", true],
])("a camera that %s", async (_case, opensLate) => {
  const { page, route } = await openApp({ server, signedIn: true });
  await page.clock.install();
  server.misbehave("/feeds/jpeg", "never");
  const open = server.misbehave("jpeg_url", "held");
  await page
    .locator("[data-component-name=DeviceTile]", { hasText: "Door Camera" })
    .getByText("Show Video")
    .tap();
  await page.getByText("Loading video").waitFor();
  await page.clock.fastForward(16_000);
  if (opensLate) {
    open();
    await page.locator("canvas").waitFor({ state: "attached" });
  }
  await page.clock.fastForward(13_000);
  expect(await route()).toBe("/app/video-feed");
  await page.clock.fastForward(2000);
  await page.getByText("There was an error opening the video feed.").first().waitFor();
  expect(await route()).toBe("/app/home");
});

test("an HD camera shows the current picture when the user comes back to the app, even if its feed has ended", async () => {
  const { page, route } = await openApp({ server, signedIn: true });
  await page.clock.install();
  await watch(page, "Street Camera");
  const player = await page.locator("video").elementHandle();
  const isKept = () => player?.evaluate(({ isConnected }) => isConnected);
  await lookAway(page, 3000);
  expect(await isKept()).toBe(true);

  // After 20 seconds in the background, the player's buffer is outdated. The app must create a new player.
  const goOn = server.misbehave("/feeds/hls", "held");
  await lookAway(page, 20_000);
  expect(await isKept()).toBe(false);
  await page.getByText("Loading HD video").waitFor();
  goOn();
  await page.getByText("Loading HD video").waitFor({ state: "detached" });
  expect(await route()).toBe("/app/video-feed");
  await expect.poll(feedRequests).toEqual(["GET /mobile/devices/59/hd_url"]);

  // Simulates that the server ends the feed while the page is hidden. Two requests fail, as on a phone that is still
  // reconnecting.
  server.account.feeds = [];
  server.misbehave("/feeds/hls", "drop", 2);
  await lookAway(page, 20_000);
  await page.getByText("Loading HD video").waitFor();
  await page.getByText("Loading HD video").waitFor({ state: "detached" });
  expect([await route(), server.account.feeds.length]).toEqual(["/app/video-feed", 1]);

  // If the server answers with an error although the feed still exists, the app must not leave a second feed open.
  server.misbehave(`/feeds/hls/${server.account.feeds[0].id}`, { error: 500 });
  await lookAway(page, 20_000);
  await page.getByText("Loading HD video").waitFor();
  await page.getByText("Loading HD video").waitFor({ state: "detached" });
  expect(server.account.feeds).toHaveLength(1);
});

test("if the phone starts videos only after a tap, there is a Play button, also when the user comes back to the app", async () => {
  const { page, route } = await openApp({
    server,
    signedIn: true,
    stored: { multi_video_enabled: "true" },
    hostScript: START_WITH_TAPS_ONLY,
  });
  await page.clock.install();
  await page
    .locator("[data-component-name=DeviceTile]", { hasText: "Street Camera" })
    .getByText("Show Video")
    .tap();
  const start = async () => {
    await page.getByLabel("Play").tap();
    const getState = () =>
      page.locator("video").evaluate(({ paused, muted }: HTMLVideoElement) => ({ paused, muted }));
    await expect.poll(getState).toEqual({ paused: false, muted: false });
  };
  await start();
  await lookAway(page, 20_000);
  await start();
  await expect.poll(feedRequests).toEqual(["GET /mobile/devices/59/hd_url"]);

  await page.getByLabel("Stop").tap();
  await expect.poll(route).toBe("/app/home");
  await page.getByText("Show Videos").tap();
  await start();
});

test("a camera continues after the phone cut the connection while the app was in the background", async () => {
  const { page, route } = await openApp({ server, signedIn: true });
  await watch(page, "Door Camera");
  await setHidden(page, true);
  const goOn = server.misbehave("/feeds/jpeg", "drop");
  await page.locator("[data-is-playing=false]").waitFor();
  goOn();
  await setHidden(page, false);
  await page.locator("[data-is-playing=true]").waitFor();
  await page.getByText(/^Loading/).waitFor({ state: "detached" });
  expect(await route()).toBe("/app/video-feed");
});

test("a camera without new pictures shows 'Buffering...', and its page closes if none arrive", async () => {
  const { page, route } = await openApp({ server, signedIn: true });
  await watch(page, "Door Camera");
  const goOn = server.misbehave("/feeds/jpeg", "held");
  await page.getByText("Buffering...").waitFor();
  goOn();
  await page.getByText("Buffering...").waitFor({ state: "detached" });
  server.misbehave("/feeds/jpeg", "drop");
  await page.getByText("The video stream has ended.").first().waitFor();
  expect(await route()).toBe("/app/home");
});

test("if one of several cameras is lost, it is marked as disconnected and the others continue", async () => {
  const { page } = await openApp({
    server,
    device: desktop,
    signedIn: true,
    stored: { multi_video_enabled: "true", dark_mode: "true" },
  });
  await page.clock.install();
  await page.getByText("Show Videos").click();
  await expect.poll(() => server.account.feeds.length).toBe(3);
  await page
    .getByText(/Side Gate|Parking Lot|Loading Bay/)
    .first()
    .waitFor({ state: "detached" });
  const pictures = await page.locator("canvas, video").elementHandles();
  // Dark mode inverts the whole screen, so pictures must be inverted a second time to keep their colours.
  expect(await Promise.all(pictures.map((picture) => picture.evaluate(countInversions)))).toEqual([2, 2, 2]);

  // The ids of feeds start with the id of their camera, here 55.
  server.misbehave("/feeds/jpeg/55-", "drop");
  // Waits for the second icon of a disconnected camera. The first belongs to a camera that was never connected.
  await page.locator("[data-component-name=IconCameraDisconnected]").nth(1).waitFor();
  await page.setViewportSize({ width: 600, height: 800 });
  const areShown = () =>
    Promise.all(pictures.map((picture) => picture.evaluate(({ isConnected }) => isConnected)));
  expect(await areShown()).toEqual([false, true, true]);
  expect(server.account.feeds).toHaveLength(2);

  // Simulates a computer that sleeps for a minute. The page gets no event about this.
  await page.clock.fastForward(60_000);
  await page.clock.runFor(3000);
  expect(await areShown()).toEqual([false, true, true]);

  await page.getByLabel("Back").click();
  await expect.poll(() => server.account.feeds).toEqual([]);
});

test.each(["Show Video", "Show Videos"])("the Back button of '%s' isn't under a notch", async (control) => {
  const { page } = await openApp({
    server,
    device: { viewport: { width: 932, height: 430 }, hasTouch: true, isMobile: true },
    signedIn: true,
    stored: { multi_video_enabled: "true" },
  });
  const devTools = await page.context().newCDPSession(page);
  await devTools.send("Emulation.setSafeAreaInsetsOverride", { insets: { left: 59, right: 59 } });
  await page.getByText(control, { exact: true }).first().tap();
  await expect.poll(async () => (await page.getByLabel("Back").first().boundingBox())?.x).toBe(59);
});
