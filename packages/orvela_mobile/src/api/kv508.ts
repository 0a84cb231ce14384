/** The KV508 thermostat on its own access point, where the phone talks to it without the service. */
import { PlatformInterface } from "orvela_mobile/platform";

/** The network that the thermostat opens in its join mode. */
export const SSID = "DKYTGF924";

/** Neither a browser nor Windows can reach the thermostat there. */
export const is508ConfigurationPossible = () =>
  PlatformInterface.canUseNativeHTTP() && PlatformInterface.canDo508OpenAuthEncryption();
