import { showAlertDialog } from "orvela_mobile/components/Dialogs/AlertDialog";
import { closeDialog } from "orvela_mobile/components/Dialogs/renderInDestroyableRoot";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { PlatformInterface } from "orvela_mobile/platform";
import { getTexts } from "ov-components/Locales/getTexts";
import { screenshots as texts } from "ov-components/Locales/sections/orvela_mobile/screenshots";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { UserAgent } from "ov-components/UserAgent";
import type { ReactNode } from "react";

let shownDialogs = 0;

/** Saves a PNG, given as base64, in the phone's gallery and tells the user whether that worked. Never rejects. */
export async function saveScreenshotWithPermissionCheck(image: string): Promise<void> {
  if (!PlatformInterface.isImageSaveSupported()) return;
  try {
    const { hasPermission, message } = await PlatformInterface.saveImage(image);
    if (hasPermission) Dispatch("SHOW_TOAST", message);
    else askForPermission();
  } catch {
    Dispatch("SHOW_TOAST", getTexts(texts).saveFailure);
  }
}

function askForPermission() {
  const key = `screenshot_permission_${shownDialogs++}`;
  const openSettings = () => {
    closeDialog(key);
    PlatformInterface.openAppPermissionSettings();
  };
  showAlertDialog({ message: describePermission(openSettings) }, key);
}

function describePermission(openSettings: () => void): ReactNode {
  const words = getTexts(texts);
  if (UserAgent.isIOS()) {
    return (
      <>
        <p>{words.photosNeeded}</p>
        {words.photosHint} <b>{words.photosPath}</b>
      </>
    );
  }
  if (!UserAgent.isAndroid()) return words.notSaved;
  const [before, after] = words.storageHintTemplate.split("#{SETTINGS}#");
  return (
    <>
      {words.storageNeeded}
      <br />
      {before}
      <NoStyleButton onTap={openSettings} style={{ color: "blue", textDecoration: "underline" }}>
        {words.settings}
      </NoStyleButton>
      {after}
    </>
  );
}
