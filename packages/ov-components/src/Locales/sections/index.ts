export * as orvela_mobile from "ov-components/Locales/sections/orvela_mobile";
export * as ov_components from "ov-components/Locales/sections/ov_components";
