import { AndroidPlatform } from "orvela_mobile/platforms/android";
import { Base } from "orvela_mobile/platforms/base";
import { IOSPlatform } from "orvela_mobile/platforms/ios";
import { Win10Platform } from "orvela_mobile/platforms/win10";
import { QueryParams } from "ov-components/QueryParams";
import { UserAgent } from "ov-components/UserAgent";

/** The interface to the native host or browser that runs the page. */
export const PlatformInterface = choosePlatform();

// Native hosts call the setters and triggers of this global object.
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
