/** The light build of this library has no types, so this file gives it the types of the full build. */
declare module "hls.js/light" {
  export { default } from "hls.js";
}
