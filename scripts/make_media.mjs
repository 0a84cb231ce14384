// Creates the pictures and the video of the local server's cameras: `node scripts/make_media.mjs` draws a street and
// records it in Chromium.
import { writeFileSync } from "node:fs";
import { root } from "./prepare.mjs";
import { openStudio } from "./record_canvas.mjs";

const folder = `${root}packages/local_server/src/media`;

const studio = await openStudio();
const { pictures, clip } = await studio.page.evaluate(recordStreet);
await studio.close();

for (const [index, picture] of pictures.entries()) save(`street_${index}.jpg`, picture);
save("street.mp4", clip);

function save(name, base64) {
  writeFileSync(`${folder}/${name}`, Buffer.from(base64, "base64"));
}

/**
 * Records a car that drives by. Runs in the browser's page. The car is outside the picture at the start and at the
 * end, so that the pictures and the video can be repeated without a jump.
 */
async function recordStreet() {
  const pictures = [];
  const small = prepare(320, 240);
  const pictureCount = 8;
  for (let index = 0; index < pictureCount; index++) {
    drawStreet(small, index / pictureCount);
    pictures.push(small.canvas.toDataURL("image/jpeg", 0.5).split(",")[1]);
  }

  const large = prepare(640, 360);
  const options = {
    frameCount: 90,
    framesPerSecond: 15,
    videoBitsPerSecond: 150_000,
    // Creates a key frame each second, since the local server divides its stream at key frames.
    videoKeyFrameIntervalDuration: 1000,
  };
  const clip = await recordCanvas(large.canvas, options, (progress) => drawStreet(large, progress));
  return { pictures, clip };

  function prepare(width, height) {
    const canvas = Object.assign(document.createElement("canvas"), { width, height });
    return canvas.getContext("2d");
  }

  function drawStreet(context, progress) {
    const { width, height } = context.canvas;
    const fill = (color, x, y, w, h) => {
      context.fillStyle = color;
      context.fillRect(x * width, y * height, w * width, h * height);
    };
    const disc = (color, x, y, radius) => {
      context.fillStyle = color;
      context.beginPath();
      context.arc(x * width, y * height, radius * height, 0, 2 * Math.PI);
      context.fill();
    };
    fill("#a9c7dc", 0, 0, 1, 0.5);
    fill("#8a9a78", 0, 0.5, 1, 0.2);
    fill("#b5795a", 0.08, 0.22, 0.34, 0.36);
    fill("#6d4634", 0.06, 0.18, 0.38, 0.05);
    for (const x of [0.12, 0.2, 0.34]) fill("#f3e6b3", x, 0.3, 0.05, 0.1);
    fill("#3f3029", 0.27, 0.4, 0.05, 0.18);
    fill("#5b4a3a", 0.755, 0.36, 0.02, 0.24);
    disc("#4e7a48", 0.765, 0.3, 0.14);
    fill("#5c6067", 0, 0.68, 1, 0.32);
    for (let x = 0; x < 1; x += 0.2) fill("#d8d8cf", x + 0.04, 0.83, 0.1, 0.015);
    const car = progress * 1.4 - 0.3;
    fill("#c2372e", car, 0.7, 0.22, 0.1);
    fill("#c2372e", car + 0.05, 0.63, 0.11, 0.08);
    fill("#dbe9f2", car + 0.065, 0.645, 0.08, 0.05);
    for (const wheel of [0.05, 0.17]) disc("#1d1d1f", car + wheel, 0.81, 0.035);
  }
}
