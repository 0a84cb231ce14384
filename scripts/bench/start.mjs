// How soon a phone that was signed in before shows its devices.
import { gzipSync } from "node:zlib";
import { median, TILE, takePhone, waitForQuiet } from "../slow_phone.mjs";

const ROUNDS = 11;

export async function measure({ app, floor, credentials }) {
  const stored = await leaveEarlierStart(app, credentials);
  const starts = { app: [], floor: [] };
  for (let round = 0; round < ROUNDS; round += 1) {
    await waitForQuiet();
    starts.floor.push(await start(floor));
    starts.app.push(await start(app, stored));
  }
  const take = (page, name) => median(starts[page].map((each) => each[name]));
  const compare = (name) => ({
    value: take("app", name) / take("floor", name),
    unit: "× the floor",
    remark: `${take("app", name).toFixed(0)} ms against ${take("floor", name).toFixed(0)}`,
  });
  return [
    {
      figure: "Compressed JavaScript until the first tiles",
      value: take("app", "kilobytes"),
      unit: " kB",
      limit: 185,
    },
    { figure: "First tiles after a cold start", ...compare("cold"), limit: 1.9 },
    { figure: "First tiles with a warm cache", ...compare("warm"), limit: 2 },
    { figure: "Longest task of a cold start", value: take("app", "longestTask"), unit: " ms", limit: 350 },
  ];
}

/** What the phone has stored after a first visit. */
export async function leaveEarlierStart(app, credentials) {
  const { page, close } = await takePhone(credentials);
  await page.goto(app);
  await page.locator(TILE).first().waitFor();
  // The copy for the next start is written a second after the server's reply.
  await page.waitForFunction(() => localStorage.getItem("session_cache")?.includes("devices"));
  const stored = await page.evaluate(() => ({ ...localStorage }));
  await close();
  return stored;
}

export async function start(address, stored) {
  const { page, close } = await takePhone(stored, { script: watchStart });
  const scripts = [];
  const keepScript = (response) => {
    if (response.request().resourceType() === "script") scripts.push(response);
  };
  page.on("response", keepScript);
  const cold = await open(page, address);
  page.off("response", keepScript);
  // Read only now: the page's own thread hands them out.
  const texts = await Promise.all(scripts.map((response) => response.body()));
  const kilobytes = texts.reduce((sum, text) => sum + gzipSync(text, { level: 9 }).length, 0) / 1000;
  await page.waitForTimeout(2000);
  const longestTask = await page.evaluate(() => globalThis.longestTask);
  await page.goto("about:blank");
  const warm = await open(page, address);
  await close();
  return { cold, warm, kilobytes, longestTask };
}

async function open(page, address) {
  await page.goto(address, { waitUntil: "commit" });
  return page.evaluate(() => globalThis.firstTiles);
}

/** Runs in the page. `firstTiles` is the time when their first frame is done. */
function watchStart() {
  globalThis.longestTask = 0;
  new PerformanceObserver((list) => {
    for (const { duration } of list.getEntries())
      globalThis.longestTask = Math.max(globalThis.longestTask, duration);
  }).observe({ type: "longtask", buffered: true });

  globalThis.firstTiles = new Promise((done) => {
    const observer = new MutationObserver(() => {
      if (!document.querySelector("[data-tile-type]")) return;
      observer.disconnect();
      requestAnimationFrame(() => setTimeout(() => done(performance.now())));
    });
    observer.observe(document, { childList: true, subtree: true });
  });
}
