// Measures how long the app takes to render a change of one device among 300, which arrives as a WebSocket message.
import { compare, middle } from "./compare.mjs";
import { TILE } from "./laboratory.mjs";
import { measureProcessorTime } from "./processor_time.mjs";

const CHANGES = 60;

export async function measure({ server, app, floor, credentials, takePhone, moveToLargeBuilding }) {
  moveToLargeBuilding(300);
  const plain = await takePhone();
  const plainPage = await plain.newPage();
  await plainPage.goto(floor);
  await plainPage.locator(TILE).nth(299).waitFor({ state: "attached" });

  const phone = await takePhone({ ...credentials, event_streaming_enabled: "true" });
  await phone.addInitScript(keepStream);
  const page = await phone.newPage();
  await page.goto(app);
  await page.getByText("Room 300", { exact: true }).waitFor({ state: "attached" });
  await page.waitForFunction(() => globalThis.stream?.onmessage);
  await page.evaluate((messages) => Object.assign(globalThis, { messages }), describeChanges(server));

  const figures = await compare(async () => ({
    "One change among 300 tiles": [
      await timeChanges(page, (i) => globalThis.stream.onmessage({ data: globalThis.messages[i] })),
      await timeChanges(plainPage, (i) => globalThis.changeTile(2, 50 + i)),
    ],
  }));
  await Promise.all([plain.close(), phone.close()]);
  return figures;
}

/** Renames one thermostat repeatedly and returns the message that the server sends after each change. */
function describeChanges(server) {
  const device = server.account.buildings[0].devices[2];
  return Array.from({ length: CHANGES }, (_, i) => {
    device.name = `Room at ${i}°`;
    return server.describeChange(device.id);
  });
}

/** Runs in the page, before its own code. Stores the WebSocket that the app opens in `globalThis.stream`. */
function keepStream() {
  globalThis.WebSocket = class extends WebSocket {
    constructor(...args) {
      super(...args);
      globalThis.stream = this;
    }
  };
}

/**
 * Makes `CHANGES` changes in the page, one after the other. Returns the usual processor time in ms from a change until the
 * page has rendered it.
 */
async function timeChanges(page, change) {
  const { times } = await measureProcessorTime(page, () =>
    page.evaluate(
      async ({ source, count }) => {
        // biome-ignore lint/security/noGlobalEval: the function comes from this file
        const change = eval(source);
        for (let i = 0; i < count; i += 1) {
          performance.mark("begin");
          change(i);
          await new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
          performance.mark("end");
        }
      },
      { source: `(${change})`, count: CHANGES },
    ),
  );
  return middle(times);
}
