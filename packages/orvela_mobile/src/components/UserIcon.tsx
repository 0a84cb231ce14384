import type { Phone } from "orvela_mobile/models/phone";
import { IconUserBrowser, IconUserMobile } from "ov-components/Icons";
import type { StylesObject } from "ov-components/utils/prefixStyles";

const MOBILE_PLATFORMS = /^(android|iphone|ipad|ipod|windows)/i;

/** The icon of a user, who uses either a phone or a browser. */
export function UserIcon({ phone, style }: { phone: Phone; style?: StylesObject }) {
  const isMobile = MOBILE_PLATFORMS.test(phone.get("platform") ?? "");
  return isMobile ? <IconUserMobile style={style} /> : <IconUserBrowser style={style} />;
}
