/** Cameras that show live pictures and can be turned. */
import { accepts, createDevice, feature } from "./device";

export const doorCamera = (id: number) =>
  createDevice(id, "Door Camera", "camera", "camera", [
    feature("camera", { connected: true, quality: "sd", aspect_ratio: 4 / 3 }),
    feature("pan_tilt", {}, { left: accepts({}), right: accepts({}), up: accepts({}), down: accepts({}) }),
  ]);
