import { useColors } from "ov-components/ColorsProvider";
import { IconWarning } from "ov-components/Icons";
import { VideoQuotaSummary as texts } from "ov-components/Locales/sections/orvela_mobile/VideoQuotaSummary";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/**
 * If videos use more than this share of the storage, a warning is shown. The account's web portal uses the same
 * limit.
 */
const BREAKPOINT_WARNING_UNPROTECTED = 0.97;
const BREAKPOINT_WARNING_PROTECTED = 0.95;

/** The size of an account's storage for videos, and how much of it is used, in bytes. */
export interface VideoStorage {
  totalStorage: number;
  /** The storage used by all videos, including protected ones. */
  allUsedVideoStorage: number;
  protectedVideoStorage: number;
}

/** Warns that the storage for videos is nearly full, and tells what will happen with new videos. */
export function VideoQuotaWarning(storage: VideoStorage) {
  const words = useTexts(texts);
  const { TEXT_SECONDARY } = useColors();
  const warning = findWarning(storage);
  if (!warning) return null;
  return (
    <div data-component-name="VideoQuotaWarning" style={{ ...styles.row, color: TEXT_SECONDARY }}>
      <IconWarning modifiers={["alert"]} size="2em" style={styles.icon} />
      {words[warning]}
    </div>
  );
}

function findWarning({ totalStorage, allUsedVideoStorage, protectedVideoStorage }: VideoStorage) {
  if (totalStorage === 0) return "noAccess";
  if (protectedVideoStorage / totalStorage > BREAKPOINT_WARNING_PROTECTED) return "fullOfProtected";
  if (allUsedVideoStorage / totalStorage > BREAKPOINT_WARNING_UNPROTECTED) return "full";
}

const styles = prefixStyles({
  row: { ...Theme.Styles.flexLayout, gap: "0.5em", marginTop: "1em", fontSize: "0.75em" },
  icon: Theme.Styles.flexFixed,
});
