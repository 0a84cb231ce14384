import { Environment } from "orvela_mobile/environment";
import { OrvelaLogo } from "./OrvelaLogo";
import { MakerSilhouette } from "./Silhouette";

/** Above every digit pad. */
export function LockScreenBrandLogo() {
  if (Environment.isCommercial()) return <MakerSilhouette name="VantorLockScreenBrandLogo" />;
  return <OrvelaLogo name="LockScreenBrandLogo" width="12em" height="5em" />;
}
