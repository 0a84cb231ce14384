// Measures how long the app takes to show the first tiles if the user has signed in earlier.
import { gzipSync } from "node:zlib";
import { compare } from "./compare.mjs";
import { measureProcessorTime } from "./processor_time.mjs";

/** How long the measurement goes on after the first tiles, in ms. The app finishes its start in this time. */
const UNTIL_IDLE = 300;

export async function measure(laboratory) {
  const stored = await leaveEarlierStart(laboratory);
  const figures = await compare(async () => {
    const floor = await startTwice(laboratory, laboratory.floor);
    const app = await startTwice(laboratory, laboratory.app, stored);
    return {
      "First tiles after a cold start": [app.cold, floor.cold],
      "First tiles with a warm cache": [app.warm, floor.warm],
      "Longest task of a cold start": [app.longestTask, floor.longestTask],
    };
  });
  return {
    "Compressed JavaScript until the first tiles": { value: await weighStart(laboratory, stored) },
    ...figures,
  };
}

/** Opens the signed-in app once. Returns what it has stored in `localStorage` for its next start. */
export async function leaveEarlierStart({ app, takePhone, credentials }) {
  const phone = await takePhone(credentials);
  const page = await phone.newPage();
  await page.goto(app);
  // Waits for the copy of the session, which the app stores a second after the server's reply.
  await page.waitForFunction(() => localStorage.getItem("session_cache")?.includes("devices"));
  const stored = await page.evaluate(() => ({ ...localStorage }));
  await phone.close();
  return stored;
}

export async function start(laboratory, address, stored) {
  const { phone, time, longestTask } = await openFirst(laboratory, address, stored);
  await phone.close();
  return { time, longestTask };
}

async function startTwice(laboratory, address, stored) {
  const { phone, page, time: cold, longestTask } = await openFirst(laboratory, address, stored);
  await page.goto("about:blank");
  const { time: warm } = await open(page, address);
  await phone.close();
  return { cold, warm, longestTask };
}

async function openFirst({ takePhone }, address, stored) {
  const phone = await takePhone(stored);
  await phone.addInitScript(markStart);
  const page = await phone.newPage();
  return { phone, page, ...(await open(page, address)) };
}

async function open(page, address) {
  const { times, longestTask } = await measureProcessorTime(page, async () => {
    await page.goto(address, { waitUntil: "commit" });
    await page.evaluate(() => globalThis.firstTiles);
    await page.waitForTimeout(UNTIL_IDLE);
  });
  return { time: times.at(-1), longestTask };
}

/**
 * Runs in the page, before its own code. Sets the mark "begin" now, and "end" as soon as the browser has rendered the
 * first tiles. `globalThis.firstTiles` then resolves.
 */
function markStart() {
  performance.mark("begin");
  globalThis.firstTiles = new Promise((done) => {
    const observer = new MutationObserver(() => {
      if (!document.querySelector("[data-tile-type]")) return;
      observer.disconnect();
      requestAnimationFrame(() => setTimeout(() => done(performance.mark("end"))));
    });
    observer.observe(document, { childList: true, subtree: true });
  });
}

async function weighStart({ app, takePhone }, stored) {
  const phone = await takePhone(stored);
  await phone.addInitScript(markStart);
  const page = await phone.newPage();
  const scripts = [];
  page.on("response", (response) => {
    if (response.request().resourceType() === "script") scripts.push(response);
  });
  await page.goto(app, { waitUntil: "commit" });
  await page.evaluate(() => globalThis.firstTiles);
  const texts = await Promise.all([...scripts].map((response) => response.body()));
  await phone.close();
  return texts.reduce((sum, text) => sum + gzipSync(text, { level: 9 }).length, 0) / 1000;
}
