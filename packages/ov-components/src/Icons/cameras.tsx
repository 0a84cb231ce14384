import { icon, outline, roundOutline } from "./icon";
import { box, circle, outside, place } from "./pen";

const body = () => place(box(-19, -8, 38, 15, 2), 25, 18, 1, -20);
const mount = () =>
  `${place("M-19 7L-14 14L-8 7", 25, 18, 1, -20)}${circle(32.5, 28, 4)}M35.5 31L41 37H50M50 28V46`;

export const IconCamera = icon("IconCamera", () => roundOutline(body() + mount()));
export const IconCameraDisconnected = icon("IconCameraDisconnected", () =>
  outline(`${outside(body(), 22, 12, 9.4)}${mount()}${circle(22, 12, 9.4)}M22 6.5V13.5M22 15.5V18`),
);
