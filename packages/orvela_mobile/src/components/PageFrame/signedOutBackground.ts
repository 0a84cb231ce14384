import { Environment } from "orvela_mobile/environment";
import commercialBackground from "orvela_mobile/styl/images/marlek_commercial_background.png";
import type { StylesObject } from "ov-components/utils/prefixStyles";

export const brandBackground: StylesObject = {
  backgroundImage: `url("${commercialBackground}")`,
  backgroundSize: "cover",
  backgroundPosition: "center",
};

/** The background picture of signed-out pages. The residential edition has none. */
export const signedOutBackground: StylesObject = Environment.isCommercial() ? brandBackground : {};
