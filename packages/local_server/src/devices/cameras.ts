/** Cameras, including one that belongs to another company's service. */
import { accepts, createDevice, feature, sets } from "./device";
import { createGroup } from "./group";

const camera = (id: number, name: string, { isConnected = true, isHD = false } = {}) =>
  createDevice(id, name, "camera", isConnected ? "camera" : "camera_disconnected", [
    feature("camera", {
      connected: isConnected,
      quality: isHD ? "hd" : "sd",
      aspect_ratio: isHD ? 16 / 9 : 4 / 3,
    }),
    ...(isHD ? [] : [turningHead()]),
  ]);

const turningHead = () =>
  feature("pan_tilt", {}, { left: accepts({}), right: accepts({}), up: accepts({}), down: accepts({}) });

export const doorCamera = (id: number) => camera(id, "Door Camera");

export const streetCamera = (id: number) => camera(id, "Street Camera", { isHD: true });

export const yardCameras = (id: number) =>
  createGroup(id, "Yard Cameras", [
    camera(id + 1, "Parking Lot"),
    camera(id + 2, "Back Fence", { isConnected: false }),
    camera(id + 3, "Side Gate", { isHD: true }),
    camera(id + 4, "Loading Bay"),
  ]);

export const partnerCamera = (id: number) =>
  createDevice(id, "Courtyard Camera", "partner_camera", "camera", [
    feature(
      "streamable",
      {
        connected: true,
        value: false,
        stream_app_url: "partner-camera://streams/1",
        stream_web_url: "https://partner.example/streams/1",
      },
      { set_value: sets(({ value }) => ({ value })) },
    ),
  ]);
