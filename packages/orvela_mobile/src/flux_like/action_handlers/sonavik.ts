/** Voice control, which is provided by the native host. Only available in the residential edition on iOS. */
import { stopAtEndOfRun, watchForEndOfRun } from "orvela_mobile/endRun";
import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { SonavikHomeProfile } from "orvela_mobile/sonavik/home_profile";
import { getTexts } from "ov-components/Locales/getTexts";
import { createRestartableTimer } from "ov-components/utils/createRestartableTimer";

const LISTENING_TIME = 10_000;
const DETAIL_QUIET_TIME = 1_000;

const isSupported = !Environment.isCommercial() && PlatformInterface.isSonavikSupported();

let previousProfile: SonavikHomeProfile | undefined;
let isProfileSent = false;
/**
 * Whether listening should start as soon as the native host has received the home's profile and may use the
 * microphone.
 */
let isStartWaiting = false;

const listening = createRestartableTimer(() => PlatformInterface.stopSonavikListener());
/** Stops voice control if the native host has reported that it is processing a command and no result follows. */
const busy = createRestartableTimer(() => PlatformInterface.stopSonavikListener());
const detailReport = createRestartableTimer((detail: string) => {
  PlatformInterface.speakString(detail);
  Dispatch("SHOW_TOAST", detail);
});

Dispatch.on("UPDATE_SONAVIK_HOME_PROFILE", async (location) => {
  if (!isSupported || !Store.appState || Store.appState.inDemoMode || !LocalSettings.getShowSonavik()) return;
  if (!previousProfile) stopAtEndOfRun(forgetHome);
  const profile = new SonavikHomeProfile(location);
  const isNews = !profile.noDevices() && !profile.isEqual(previousProfile);
  previousProfile = profile;
  if (!isNews) return;
  const isRunOver = watchForEndOfRun();
  try {
    await PlatformInterface.setSonavikHomeProfile(profile);
  } catch {
    return; // Ignores the failure, since the profile is sent again when the home changes.
  }
  if (isRunOver()) return;
  isProfileSent = true;
  if (isStartWaiting) Dispatch("START_SONAVIK_LISTENER");
});

Dispatch.on("START_SONAVIK_LISTENER", async () => {
  if (!isSupported) return;
  isStartWaiting = true;
  if (!isProfileSent) return;
  const permission = await PlatformInterface.checkMicrophonePermissions();
  // Doesn't listen while the app is locked, since voice commands can open doors.
  const isWanted = isStartWaiting && Store.appState?.userAuthenticated;
  isStartWaiting = false;
  if (!isWanted) return;
  if (permission === "denied") return askForMicrophone();
  // Continues if the permission is "undetermined", since the native host asks for it when it starts listening.
  if (permission !== "granted" && permission !== "undetermined") return;
  PlatformInterface.runSonavikListener();
  listening.start(LISTENING_TIME);
});

Dispatch.on("START_SONAVIK_LISTENER_FROM_STARTUP", () => {
  setValueAtPath("sonavik.listenOnStartupPending", false);
  if (isSupported && LocalSettings.getShowSonavik() && LocalSettings.getShowSonavikOnStartup()) {
    Dispatch("START_SONAVIK_LISTENER");
  }
});

Dispatch.on("STOP_SONAVIK_LISTENER", () => {
  if (!isSupported) return;
  isStartWaiting = false;
  listening.cancel();
  PlatformInterface.stopSonavikListener();
});

Dispatch.on("SONAVIK_STATE_UPDATE", ({ recording, loading, detail }) => {
  if (Store.sonavik.isMicrophoneButtonActive && recording === false) listening.cancel();
  setValueAtPath("sonavik.isMicrophoneButtonActive", Boolean(recording));
  setValueAtPath("sonavik.isMicrophoneButtonLoading", Boolean(loading));
  if (typeof detail !== "string" || !detail.trim()) return;
  detailReport.start(DETAIL_QUIET_TIME, detail);
  if (loading) busy.start(LISTENING_TIME);
  else if (loading === false) busy.cancel();
});

function forgetHome() {
  previousProfile = undefined;
  isProfileSent = false;
}

async function askForMicrophone() {
  const [{ sonavik }, { showConfirmationDialog }] = await Promise.all([
    import("ov-components/Locales/sections/orvela_mobile/utils/sonavik"),
    import("orvela_mobile/components/Dialogs/ConfirmationDialog"),
  ]);
  const { microphoneNeeded, openSettings } = getTexts(sonavik);
  showConfirmationDialog({
    message: microphoneNeeded,
    confirmButtonText: openSettings,
    onConfirm: () => PlatformInterface.openAppPermissionSettings(),
  });
}
