// Creates the videos that show how to use the buttons of a KV508 thermostat. `node scripts/make_clips.mjs` draws them
// and records them in Chromium.
import { writeFileSync } from "node:fs";
import { root } from "./prepare.mjs";
import { openStudio } from "./record_canvas.mjs";

const folder = `${root}packages/orvela_mobile/src/components/Wizard/KV508Shared/clips`;

/**
 * The scenes of the clips. Each scene is a state of the thermostat's screen with the buttons below it. `press` adds a
 * finger that presses one of these buttons.
 */
const home = { top: "", middle: "72°", buttons: ["Menu"] };
const dimmed = { ...home, isDimmed: true };
const menu = (top) => ({ top, middle: "", buttons: ["Next", "Select", "Done"] });
const question = (top) => ({ top, middle: "", buttons: ["Yes", "No"] });
const wait = { top: "WAIT", middle: "", buttons: [] };
const isJoinable = { top: "DKYTGF924", middle: "", buttons: [] };
const press = (scene, button) => ({ ...scene, pressed: button });

const clips = {
  open_menu: [press(dimmed, "Menu"), press(home, "Menu"), menu("SETTINGS")],
  select_wifi: [
    press(menu("SETTINGS"), "Next"),
    press(menu("ALERTS"), "Next"),
    press(menu("WIFI"), "Select"),
  ],
  select_network_to_join: [press(menu("NETWORK"), "Select"), question("JOIN A NETWORK")],
  join_network: [press(question("JOIN A NETWORK"), "Yes"), wait],
  wait_for_join_mode_to_start: [wait, wait, isJoinable],
  select_network_to_leave: [press(menu("NETWORK"), "Select"), question("LEAVE NETWORK")],
  leave_network: [press(question("LEAVE NETWORK"), "Yes"), menu("NETWORK")],
  find_user_key_on_screen: [isJoinable, { top: "KEY", middle: "4C07A9E21F", buttons: [], isMarked: true }],
  return_to_home_screen: [
    press(menu("NETWORK"), "Done"),
    press(menu("WIFI"), "Done"),
    press(menu("SETTINGS"), "Done"),
    home,
  ],
};

const studio = await openStudio();
for (const [name, scenes] of Object.entries(clips)) {
  const clip = Buffer.from(await studio.page.evaluate(recordScenes, scenes), "base64");
  writeFileSync(`${folder}/${name}.mp4`, clip);
  console.log(`${name}.mp4: ${clip.length} bytes`);
}
await studio.close();

/** Records a clip of the given scenes. Runs in the browser's page. */
async function recordScenes(scenes) {
  const canvas = Object.assign(document.createElement("canvas"), { width: 320, height: 240 });
  const context = canvas.getContext("2d");
  const options = { frameCount: scenes.length * 15, framesPerSecond: 10, videoBitsPerSecond: 60_000 };
  return recordCanvas(canvas, options, (progress) => {
    const scene = Math.floor(progress * scenes.length);
    draw(scenes[scene], progress * scenes.length - scene);
  });

  function draw({ top, middle, buttons, pressed, isDimmed, isMarked }, progress) {
    const isPressing = pressed !== undefined && progress >= 0.6;
    context.fillStyle = "white";
    context.fillRect(0, 0, 320, 240);
    box("#f1f2f4", "#9aa3ab", 20, 16, 280, 178, 16);
    box(isDimmed ? "#8d978c" : "#d5e0d0", "#6c766b", 40, 32, 240, 146, 6);
    write(top, 160, 54, 20);
    write(middle, 160, 104, middle.length > 4 ? 30 : 48);
    if (isMarked) box(undefined, "#d4351c", 56, 82, 208, 44, 8);
    for (const [index, label] of buttons.entries()) {
      const isDown = isPressing && label === pressed;
      box(isDown ? "#3d4a54" : "#f7faf5", "#6c766b", getCenter(index) - 34, 142, 68, 28, 5);
      write(label, getCenter(index), 156, 16, isDown ? "white" : undefined);
    }
    if (pressed !== undefined)
      drawFinger(getCenter(buttons.indexOf(pressed)), isPressing ? 1 : progress / 0.6);

    function getCenter(index) {
      return 160 + (index - (buttons.length - 1) / 2) * 76;
    }
  }

  /** Draws a finger that moves up from below until its tip is on the button. */
  function drawFinger(x, way) {
    box("#e8b99a", "#a87455", x - 13, 164 + (1 - way) * 60, 26, 120, 13);
    box("#f6dccb", undefined, x - 7, 168 + (1 - way) * 60, 14, 14, 6);
  }

  function box(fill, border, x, y, width, height, radius) {
    context.beginPath();
    context.roundRect(x, y, width, height, radius);
    if (fill) {
      context.fillStyle = fill;
      context.fill();
    }
    if (border) {
      context.strokeStyle = border;
      context.lineWidth = 2;
      context.stroke();
    }
  }

  function write(text, x, y, size, color = "#27302a") {
    Object.assign(context, {
      font: `bold ${size}px sans-serif`,
      textAlign: "center",
      textBaseline: "middle",
      fillStyle: color,
    });
    context.fillText(text, x, y);
  }
}
