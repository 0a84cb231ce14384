import { getTexts } from "ov-components/Locales/getTexts";
import { UserAgent as texts } from "ov-components/Locales/sections/orvela_mobile/UserAgent";
import { QueryParams } from "ov-components/QueryParams";

let canListenPassively: boolean | undefined;

/** Reads the platform and version of a web view from its user agent. */
function readUserAgent(userAgent: string) {
  const text = userAgent.toLowerCase();
  const hasString = (part: string) => text.includes(part);

  const agent = {
    hasString,

    isIPhone: () => hasString("iphone"),
    isIPod: () => hasString("ipod"),
    isIPad: () => hasString("ipad"),
    isIOS: () => agent.isIPhone() || agent.isIPod() || agent.isIPad() || hasIOSHost(),

    isAndroid: () => hasString("android"),
    isAndroidPhone: () => agent.isAndroid() && hasString("mobile"),
    isAndroidTablet: () => agent.isAndroid() && !hasString("mobile"),
    isCrossWalk: () => hasString("crosswalk"),
    getChromeVersion: () => text.match(/chrome\/([\d.]+)/)?.[1],

    isBlackberry: () => hasString("blackberry") || hasString("bb10") || hasString("rim"),
    isBlackberryPhone: () => agent.isBlackberry() && !hasString("tablet"),
    isBlackberryTablet: () => agent.isBlackberry() && hasString("tablet"),

    isWindows: () => hasString("windows"),
    isWindowsPhone: () => agent.isWindows() && hasString("phone"),
    isWindowsPhone81: () => agent.isWindowsPhone() && hasString("8.1"),
    isWindowsPhone10: () => agent.isWindowsPhone() && hasString("10.0"),
    isWindowsTablet: () => agent.isWindows() && hasString("touch"),
    isWindows10WebView: () => hasString("webview") && agent.isWindows() && hasString("10.0"),
    isInternetExplorer: () => hasString("msie") || hasString("trident/"),
    isEdge: () => hasString("edge"),

    isPhone: () =>
      agent.isAndroidPhone() ||
      agent.isIPhone() ||
      agent.isIPod() ||
      agent.isWindowsPhone() ||
      agent.isBlackberryPhone(),
    isTablet: () =>
      agent.isIPad() || agent.isAndroidTablet() || agent.isBlackberryTablet() || agent.isWindowsTablet(),

    /** Describes the web view for the support page. Empty on platforms with only one kind of web view. */
    webViewDescription(): string {
      const { chromeVersion, unknownVersion, webView } = getTexts(texts);
      if (agent.isAndroid()) {
        const version = `${chromeVersion}: ${agent.getChromeVersion() ?? unknownVersion}`;
        return agent.isCrossWalk() ? `${version}\u00a0(Crosswalk)` : version;
      }
      if (QueryParams.platform() === "ios-uiwebview") return `${webView}: UIWebView`;
      if (QueryParams.platform() === "ios-wkwebview") return `${webView}: WKWebView`;
      return "";
    },

    hasPassiveEventListeners(): boolean {
      canListenPassively ??= testPassiveListeners();
      return canListenPassively;
    },
  };
  return agent;
}

/** The web view that runs the app. */
export const UserAgent = readUserAgent(globalThis.navigator?.userAgent ?? "");

/**
 * Whether the app runs in a native host for iOS, which adds its platform to the URL. The user agent of an iPad
 * doesn't tell this, since it looks like that of a Mac.
 */
function hasIOSHost(): boolean {
  return QueryParams.platform()?.startsWith("ios-") ?? false;
}

/**
 * Whether the web view supports passive event listeners. Only a web view that supports them reads the option `passive`.
 */
function testPassiveListeners(): boolean {
  let isSupported = false;
  const options = {
    get passive() {
      isSupported = true;
      return false;
    },
  };
  const ignore = () => {};
  try {
    window.addEventListener("test", ignore, options);
    window.removeEventListener("test", ignore);
  } catch {
    return false;
  }
  return isSupported;
}
