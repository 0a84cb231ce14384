/** Loads the videos for KV508 thermostats, which `scripts/make_clips.mjs` has created. */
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

/** How long to wait for a video, in milliseconds. After this time the wizard starts without a local copy of it. */
const LONGEST_TRANSFER = 10_000;

interface Videos {
  wizardVideos: KV508WizardVideos;
  /** Deletes the local copies of the videos. */
  onWizardLeave: () => void;
}

/**
 * Loads all videos and then opens a wizard, unless the user has left the current page meanwhile. The videos must be
 * loaded in advance, since the phone has no internet while it is connected to the thermostat's access point.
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

/**
 * Copies a video to the phone and resolves with the URL of the copy. Resolves with the original URL if the video is a
 * local file or can't be loaded.
 */
async function precacheVideo(url: string): Promise<string> {
  if (new URL(url, document.baseURI).protocol === "file:") return url;
  const copying = copyVideo(url);
  try {
    return await inTime(copying, LONGEST_TRANSFER);
  } catch {
    // Deletes the copy of a video if it is only finished after the time limit, since the wizard no longer uses it.
    copying.then(removeCopy, () => {});
    return url;
  }
}

async function copyVideo(url: string): Promise<string> {
  // biome-ignore lint/style/noRestrictedGlobals: `http` can't return the raw data of a file
  const response = await fetch(url);
  if (!response.ok) throw new Error(`The clip can't be had: ${response.status}`);
  return PlatformInterface.createTemporaryFile(await response.blob(), "mp4");
}

const removeCopy = (copy: string) => void PlatformInterface.removeTemporaryFile(copy).catch(() => {});
