/** The clips that show what to do at a KV508 thermostat, made by `scripts/make_clips.mjs`. */
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import type { KV508WizardVideos } from "orvela_mobile/history/wizardArguments";
import { PlatformInterface } from "orvela_mobile/platform";
import { inTime } from "ov-components/utils/inTime";
import findUserKeyOnScreen from "./clips/find_user_key_on_screen.mp4";
import joinNetwork from "./clips/join_network.mp4";
import leaveNetwork from "./clips/leave_network.mp4";
import openMenu from "./clips/open_menu.mp4";
import returnToHomeScreen from "./clips/return_to_home_screen.mp4";
import selectNetworkToJoin from "./clips/select_network_to_join.mp4";
import selectNetworkToLeave from "./clips/select_network_to_leave.mp4";
import selectWifi from "./clips/select_wifi.mp4";
import waitForJoinModeToStart from "./clips/wait_for_join_mode_to_start.mp4";

const wizardVideos: KV508WizardVideos = {
  openMenu,
  selectWifi,
  selectNetworkToJoin,
  joinNetwork,
  waitForJoinModeToStart,
  selectNetworkToLeave,
  leaveNetwork,
  findUserKeyOnScreen,
  returnToHomeScreen,
};

/** In milliseconds. A wizard goes without a clip that takes longer. */
const LONGEST_TRANSFER = 10_000;

interface Videos {
  wizardVideos: KV508WizardVideos;
  /** Frees them. */
  onWizardLeave: () => void;
}

/**
 * On the thermostat's own access point there is no other network: all clips are fetched before a wizard opens, and
 * only if the user is still there.
 */
export function openWithVideos(message: string, open: (videos: Videos) => void) {
  const isStillHere = rememberPlace();
  Dispatch(
    "RUN_PROMISE_WITH_SPINNER",
    async () => {
      const videos = await precacheVideos();
      if (isStillHere()) open(videos);
      else videos.onWizardLeave();
    },
    message,
  );
}

async function precacheVideos(): Promise<Videos> {
  const clips = await Promise.all(
    Object.entries(wizardVideos).map(async ([name, url]) => ({ name, url, copy: await precacheVideo(url) })),
  );
  return {
    wizardVideos: Object.fromEntries(clips.map(({ name, copy }) => [name, copy])) as KV508WizardVideos,
    onWizardLeave() {
      for (const { url, copy } of clips) {
        if (copy !== url) removeCopy(copy);
      }
    },
  };
}

/** Resolves with the address to play it from: its own, where it lies on the phone or can't be had now. */
async function precacheVideo(url: string): Promise<string> {
  if (new URL(url, document.baseURI).protocol === "file:") return url;
  const copying = copyVideo(url);
  try {
    return await inTime(copying, LONGEST_TRANSFER);
  } catch {
    // What comes later is of no use any more.
    copying.then(removeCopy, () => {});
    return url;
  }
}

async function copyVideo(url: string): Promise<string> {
  // biome-ignore lint/style/noRestrictedGlobals: a file of the app itself, as raw data
  const response = await fetch(url);
  if (!response.ok) throw new Error(`The clip can't be had: ${response.status}`);
  return PlatformInterface.createTemporaryFile(await response.blob(), "mp4");
}

const removeCopy = (copy: string) => void PlatformInterface.removeTemporaryFile(copy).catch(() => {});
