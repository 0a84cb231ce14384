export { ajax_hooks } from "./ajax_hooks";
export { backstage } from "./backstage";
export { flux_like } from "./flux_like";
export { ToastMsg } from "./ToastMsg";
export { validateFields } from "./validateFields";
