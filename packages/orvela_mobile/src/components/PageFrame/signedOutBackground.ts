import { Environment } from "orvela_mobile/environment";
import commercialBackground from "orvela_mobile/styl/images/marlek_commercial_background.png";
import type { StylesObject } from "ov-components/utils/prefixStyles";

export const brandBackground: StylesObject = {
  backgroundImage: `url("${commercialBackground}")`,
  backgroundSize: "cover",
  backgroundPosition: "center",
};

/** Behind the pages of people who are not signed in. The residential edition has no picture there. */
export const signedOutBackground: StylesObject = Environment.isCommercial() ? brandBackground : {};
