// Records the videos of the scheduling tutorial. `node scripts/record_tutorial.mjs` opens the residential edition of
// the app in Chromium, changes a schedule with simulated touches and records the screen.
import { writeFileSync } from "node:fs";
import { createServer } from "vite";
import { loadModule } from "./load_module.mjs";
import { root } from "./prepare.mjs";
import { openStudio } from "./record_canvas.mjs";

const folder = `${root}packages/orvela_mobile/src/components/Pages/ThermostatScheduleEditPage/Tutorial/clips`;
/** The screen is low, so that dialogs appear over the schedule. */
const screen = { width: 390, height: 620 };
/** The recorded parts of the screen, below the title. */
const week = { x: 0, y: 52, width: 390, height: 360 };
const weekAndDialog = { ...week, height: 468 };

const clips = {
  async "drag-area"({ drag }) {
    await drag({ x: 300, y: 200 }, -220);
    await drag({ x: 100, y: 200 }, 220);
  },
  async "drag-aligned-handle"({ drag, findHandle }) {
    const handle = await findHandle("Every day");
    await drag(handle, 66);
    await drag({ ...handle, x: handle.x + 66 }, -66);
  },
  async "drag-single-period"({ drag, findHandle }) {
    const handle = await findHandle("Wednesday, Wake");
    await drag(handle, 44);
    await drag({ ...handle, x: handle.x + 44 }, -44);
  },
  async "edit-period"({ page, tap, rest }) {
    await tap(page.getByRole("button", { name: "Monday, Wake" }));
    await rest(20);
    await tap(page.getByRole("button", { name: "up" }).last());
    await rest(8);
    await tap(page.getByRole("button", { name: "Apply" }).last());
    await rest(15);
  },
};

const studio = await openStudio();
const app = await startApp();
for (const [name, perform] of Object.entries(clips)) {
  const view = name === "edit-period" ? weekAndDialog : week;
  const camera = await openWeek(view);
  await camera.rest(8);
  await perform(camera);
  await camera.rest(8);
  await camera.page.context().close();
  const clip = Buffer.from(
    await studio.page.evaluate(recordFrames, {
      frames: camera.frames,
      width: (view.width * 4) / 3,
      height: (view.height * 4) / 3,
    }),
    "base64",
  );
  writeFileSync(`${folder}/${name}.mp4`, clip);
  console.log(`${name}.mp4: ${clip.length} bytes`);
}
await studio.close();
await app.close();

async function startApp() {
  process.env.VITE_EDITION = "residential";
  const { start } = await loadModule("packages/local_server/src/main.ts");
  const { address, account } = await start(0);
  Object.assign(account, { news: [], buildings: account.buildings.slice(0, 1) });
  const server = await createServer({ configFile: `${root}vite.config.ts`, logLevel: "error" });
  await server.listen();
  return {
    account,
    address,
    url: server.resolvedUrls.local[0],
    close: () => server.close().then(() => process.exit()),
  };
}

/** Opens the schedule of a thermostat on a phone and returns functions to use and record it. */
async function openWeek(view) {
  const phone = { viewport: screen, deviceScaleFactor: 2, hasTouch: true, isMobile: true };
  const context = await studio.page.context().browser().newContext(phone);
  const page = await context.newPage();
  await page.addInitScript((host) => {
    localStorage.setItem("host", host);
    localStorage.setItem("has_seen_thermostat_scheduling_instructions", "true");
  }, app.address);
  await page.goto(app.url);
  await page.getByText("Log In").tap();
  await page.locator("input").first().fill(app.account.login);
  await page.locator("input[type=password]").fill(app.account.password);
  await page.keyboard.press("Enter");
  await page.getByText("Hallway").tap();
  await page.getByText("Schedules").tap();
  await page.getByText("Wake").first().waitFor();

  const devtools = await context.newCDPSession(page);
  const touch = (type, place) =>
    devtools.send("Input.dispatchTouchEvent", { type, touchPoints: place ? [place] : [] });
  const frames = [];
  const film = async (finger) => {
    const picture = await page.screenshot({ clip: view, type: "jpeg", quality: 90 });
    frames.push({
      picture: picture.toString("base64"),
      finger: finger && { x: finger.x, y: finger.y - view.y },
    });
  };
  const rest = async (count, finger) => {
    for (let index = 0; index < count; index++) await film(finger);
  };

  return {
    page,
    frames,
    rest,
    async findHandle(name) {
      const handle = page.getByRole("slider", { name }).first();
      await handle.evaluate((element) => element.scrollIntoView({ inline: "center" }));
      const { x, y, width, height } = await handle.boundingBox();
      return { x: x + width / 2, y: y + height / 2 };
    },
    async drag(start, distance) {
      await touch("touchStart", start);
      // Waits, since a handle only moves after a finger has been held on it for a moment.
      await page.waitForTimeout(350);
      await rest(5, start);
      const steps = 16;
      for (let step = 1; step <= steps; step++) {
        // Starts and ends the movement slowly, like a hand.
        const way = (1 - Math.cos((step / steps) * Math.PI)) / 2;
        const finger = { x: start.x + distance * way, y: start.y };
        await touch("touchMove", finger);
        await film(finger);
      }
      await rest(4, { x: start.x + distance, y: start.y });
      await touch("touchEnd");
      await rest(6);
    },
    async tap(target) {
      const { x, y, width, height } = await target.boundingBox();
      const finger = { x: x + width / 2, y: y + height / 2 };
      await rest(5, finger);
      await target.tap();
    },
  };
}

/** Draws the frames on a canvas and records a clip of them. Runs in the browser's page. */
async function recordFrames({ frames, width, height }) {
  const canvas = Object.assign(document.createElement("canvas"), { width, height });
  const context = canvas.getContext("2d");
  const pictures = await Promise.all(
    frames.map(async ({ picture, finger }) => {
      const image = Object.assign(new Image(), { src: `data:image/jpeg;base64,${picture}` });
      await image.decode();
      return { image, finger };
    }),
  );
  const options = { frameCount: frames.length, framesPerSecond: 15, videoBitsPerSecond: 400_000 };
  return recordCanvas(canvas, options, (progress) => {
    const { image, finger } = pictures[Math.round(progress * frames.length)];
    context.drawImage(image, 0, 0, width, height);
    if (!finger) return;
    const scale = width / 390;
    context.beginPath();
    context.arc(finger.x * scale, finger.y * scale, 22, 0, 2 * Math.PI);
    context.fillStyle = "rgba(40, 40, 40, 0.35)";
    context.fill();
  });
}
