import { Environment } from "orvela_mobile/environment";
import { OrvelaLogo } from "./OrvelaLogo";
import { MakerSilhouette } from "./Silhouette";

/** The logo above the keypads for PIN and activation code. */
export function LockScreenBrandLogo() {
  if (Environment.isCommercial()) return <MakerSilhouette name="VantorLockScreenBrandLogo" />;
  return <OrvelaLogo name="LockScreenBrandLogo" width="12em" height="5em" />;
}
