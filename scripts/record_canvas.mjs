// Records canvas animations in Chromium, for the clips of the app and of the local server.
import { chromium } from "playwright-core";
import { findChromium } from "./prepare.mjs";

/** Opens a page in which `recordCanvas` can be called. */
export async function openStudio() {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage();
  await page.addScriptTag({ content: String(recordCanvas) });
  return { page, close: () => browser.close() };
}

/** Runs in the browser's page and resolves with the clip in base64. `draw` gets the progress from 0 to 1. */
async function recordCanvas(canvas, { frameCount, framesPerSecond, ...options }, draw) {
  const stream = canvas.captureStream(0);
  const recorder = new MediaRecorder(stream, { mimeType: "video/mp4;codecs=avc1.42E01E", ...options });
  const recorded = new Promise((resolve) => {
    recorder.ondataavailable = ({ data }) => resolve(data.arrayBuffer());
  });
  recorder.start();
  const start = performance.now();
  for (let frame = 0; frame < frameCount; frame++) {
    draw(frame / frameCount);
    stream.getVideoTracks()[0].requestFrame();
    const due = start + ((frame + 1) * 1000) / framesPerSecond;
    await new Promise((resolve) => setTimeout(resolve, due - performance.now()));
  }
  recorder.stop();
  const bytes = new Uint8Array(await recorded);
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(""));
}
