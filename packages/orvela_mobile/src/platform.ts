import { AndroidPlatform } from "orvela_mobile/platforms/android";
import { Base } from "orvela_mobile/platforms/base";
import { IOSPlatform } from "orvela_mobile/platforms/ios";
import { Win10Platform } from "orvela_mobile/platforms/win10";
import { QueryParams } from "ov-components/QueryParams";
import { UserAgent } from "ov-components/UserAgent";

/** The one road to whatever runs the page: a native host or a browser. */
export const PlatformInterface = choosePlatform();

// The native hosts call its setters and triggers by this name.
Object.assign(globalThis, { PlatformInterface });

function choosePlatform(): Base {
  if (UserAgent.isWindows10WebView()) return new Win10Platform();
  switch (QueryParams.platform()) {
    case "android":
      return new AndroidPlatform();
    case "ios-wkwebview":
    case "ios-uiwebview":
      return new IOSPlatform();
    default:
      return new Base();
  }
}
