import { type BuildSettings, buildSettings } from "orvela_mobile/build_settings";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { PlatformInterface } from "orvela_mobile/platform";
import { getTexts } from "ov-components/Locales/getTexts";
import { LocalSettingsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/LocalSettingsPage";
import { template } from "ov-components/Locales/template";

type SwitchName = keyof BuildSettings["supportCodes"];

/** Functions that toggle a developer setting and return whether it is now on. */
const switches: Record<SwitchName, () => boolean> = {
  fastPolling: () => flip(LocalSettings.getFastPolling(), (isOn) => LocalSettings.setFastPolling(isOn)),
  showPolling: () => flip(LocalSettings.getShowPolling(), (isOn) => LocalSettings.setShowPolling(isOn)),
  eventStreaming: () =>
    flip(LocalSettings.getEventStreamingEnabled(), (isOn) => LocalSettings.setEventStreamingEnabled(isOn)),
  debugStreaming: () =>
    flip(LocalSettings.getDebugStreaming(), (isOn) => LocalSettings.setDebugStreaming(isOn)),
  drawUpdates: () => flip(LocalSettings.getDrawUpdates(), (isOn) => LocalSettings.setDrawUpdates(isOn)),
  debugVideo: () => flip(LocalSettings.getDebugVideo(), (isOn) => LocalSettings.setDebugVideo(isOn)),
  multiVideo: () =>
    flip(LocalSettings.getMultiVideoEnabled(), (isOn) => LocalSettings.setMultiVideoEnabled(isOn)),
  remoteDebugging: () => {
    PlatformInterface.enableRemoteDebugging();
    return true;
  },
};

/** Performs the action of a support code. Returns a message for the user. */
export function applySupportCode(code: string): string {
  const { names, invalidCode, switchedOn, switchedOff } = getTexts(texts).SupportCodeItem;
  const name = findSwitch(code.trim());
  if (!name) return invalidCode;
  return template(switches[name]() ? switchedOn : switchedOff, { name: names[name] });
}

function findSwitch(code: string): SwitchName | undefined {
  const codes = Object.entries(buildSettings.supportCodes) as [SwitchName, string][];
  // Skips settings whose code is empty, which means that the code is disabled.
  const name = codes.find(([, known]) => known !== "" && known === code)?.[0];
  return name === "remoteDebugging" && !PlatformInterface.canEnableRemoteDebugging() ? undefined : name;
}

function flip(isOn: boolean, store: (isOn: boolean) => void): boolean {
  store(!isOn);
  return !isOn;
}
