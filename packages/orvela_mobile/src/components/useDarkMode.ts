import { useChanges } from "orvela_mobile/flux_like/hooks";
import { LocalSettings } from "orvela_mobile/models/local_settings";

interface DarkMode {
  isDarkMode: boolean;
  /**
   * The style for pictures, videos and logos. Dark mode inverts the colours of the whole document, and this style
   * inverts them back.
   */
  maybeInvert: { filter: string };
}

const INVERTED = { filter: "invert(100%) hue-rotate(180deg)" };
const NOT_INVERTED = { filter: "" };

/** The state of the dark mode, in which a filter inverts the colours of the whole document. */
export function useDarkMode(): DarkMode {
  useChanges(LocalSettings, "settings_changed");
  const isDarkMode = LocalSettings.getDarkMode();
  return { isDarkMode, maybeInvert: isDarkMode ? INVERTED : NOT_INVERTED };
}
