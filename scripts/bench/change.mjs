// How soon a change of one device among 300 is on the screen, when the server pushes it.
import { median, TILE, takePhone, waitForQuiet } from "../slow_phone.mjs";

const CHANGES = 60;

export async function measure({ server, app, floor, credentials, moveToLargeBuilding }) {
  moveToLargeBuilding(300);
  await waitForQuiet();

  const plain = await takePhone();
  await plain.page.goto(floor);
  await plain.page.locator(TILE).nth(299).waitFor({ state: "attached" });
  const floorTime = await timeChanges(plain.page, (i) => globalThis.changeTile(2, 50 + i));
  await plain.close();

  const phone = await takePhone({ ...credentials, event_streaming_enabled: "true" }, { script: keepStream });
  await phone.page.goto(app);
  await phone.page.getByText("Room 300", { exact: true }).waitFor({ state: "attached" });
  await phone.page.waitForFunction(() => globalThis.stream?.onmessage);
  await phone.page.waitForTimeout(3000);
  await phone.page.evaluate((messages) => Object.assign(globalThis, { messages }), describeChanges(server));
  const appTime = await timeChanges(phone.page, (i) =>
    globalThis.stream.onmessage({ data: globalThis.messages[i] }),
  );
  await phone.close();

  return [
    {
      figure: "One change among 300 tiles",
      value: appTime / floorTime,
      unit: "× the floor",
      remark: `${appTime.toFixed(1)} ms against ${floorTime.toFixed(1)}`,
      limit: 1.2,
    },
  ];
}

/** The messages of a thermostat that gets warmer and warmer. */
function describeChanges(server) {
  const device = server.account.buildings[0].devices[2];
  return Array.from({ length: CHANGES }, (_, i) => {
    device.name = `Room at ${i}°`;
    return server.describeChange(device.id);
  });
}

/** Runs in the page: the socket that the app opens. */
function keepStream() {
  globalThis.WebSocket = class extends WebSocket {
    constructor(...args) {
      super(...args);
      globalThis.stream = this;
    }
  };
}

/** From the change to the end of the frame that shows it, in ms. An idle page takes as long as a frame lasts. */
async function timeChanges(page, change) {
  const times = await page.evaluate(
    async ({ source, count }) => {
      // biome-ignore lint/security/noGlobalEval: the function comes from this file
      const change = eval(source);
      const times = [];
      for (let i = 0; i < count; i += 1) {
        await new Promise((done) => setTimeout(done, 30));
        await new Promise(requestAnimationFrame);
        const start = performance.now();
        change(i);
        await new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
        times.push(performance.now() - start);
      }
      return times;
    },
    { source: `(${change})`, count: CHANGES },
  );
  return median(times);
}
