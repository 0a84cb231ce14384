export { base_model } from "./base_model";
export { setting } from "./setting";
