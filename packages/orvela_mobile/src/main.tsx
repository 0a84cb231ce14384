import "orvela_mobile/start/polyfills";
import "orvela_mobile/error_report_config";
import "orvela_mobile/flux_like/action_handlers/all";
import { App } from "orvela_mobile/components/App";
import { CreatePinEntryPage, ValidatePinEntryPage } from "orvela_mobile/components/Routing/routes/appLock";
import { WelcomePage } from "orvela_mobile/components/Routing/routes/welcome";
import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { attachFastClick } from "orvela_mobile/start/fastClick";
import { mountView } from "orvela_mobile/start/mountView";
import { openLaunchLink } from "orvela_mobile/start/openLaunchLink";
import { QueryParams } from "ov-components/QueryParams";
import { UserAgent } from "ov-components/UserAgent";
import { enqueueIn } from "ov-components/utils/enqueueIn";
import { sleep } from "ov-components/utils/sleep";

/**
 * How long the start of the app waits for the code of the first page, in milliseconds. After that the app starts
 * without the code and shows a spinner.
 */
const FIRST_PAGE_PATIENCE = 5000;

// Registers this handler here and not with the other action handlers. Pages import those, so importing `App` there
// would create an import cycle.
Dispatch.on("APP_MOUNT_VIEW", () => mountView(<App />));

const { BANNER_MESSAGE } = PlatformInterface.Event;
/** Messages that the native host has sent before there was a page to show them on. */
const earlyMessages: string[] = [];
const keepMessage = (message: string) => void earlyMessages.push(message);
PlatformInterface.on(BANNER_MESSAGE, keepMessage);

preparePage();
// Starts the app in a separate task, so that a slow phone can respond between loading the code and starting the app.
enqueueIn(() => PlatformInterface.initScriptInterface(launch), 0);

async function launch() {
  LocalSettings.ensureBackwardsCompatibility();
  // Waits for the code of the first page. The spinner of `index.html` is shown meanwhile.
  await Promise.race([loadFirstPage(), sleep(FIRST_PAGE_PATIENCE)]);
  Dispatch("APP_LAUNCH");
  if (Environment.isCommercial()) openLaunchLink();
  PlatformInterface.off(BANNER_MESSAGE, keepMessage);
  for (const message of earlyMessages) PlatformInterface.trigger(BANNER_MESSAGE, message);
}

async function loadFirstPage() {
  if (!LocalSettings.isActivated()) await WelcomePage.preload();
  else if (LocalSettings.needsPin()) await CreatePinEntryPage.preload();
  else if (LocalSettings.lockRequired()) await ValidatePinEntryPage.preload();
}

function preparePage() {
  const platform = QueryParams.platform();
  const { body } = document;
  // Sets a cursor, since iOS would otherwise send no click for a tap on the background.
  if (platform === "ios-uiwebview" || platform === "ios-wkwebview") body.style.cursor = "pointer";
  if (platform === "ios-uiwebview") attachFastClick(body);
  body.style.fontFamily = chooseFont();
}

function chooseFont(): string {
  if (UserAgent.isAndroid()) return "Roboto, system-ui, sans-serif";
  if (UserAgent.isIOS()) return "-apple-system, BlinkMacSystemFont, system-ui, sans-serif";
  if (UserAgent.isWindows()) return '"Segoe UI", system-ui, sans-serif';
  return "-apple-system, BlinkMacSystemFont, Roboto, system-ui, sans-serif";
}
