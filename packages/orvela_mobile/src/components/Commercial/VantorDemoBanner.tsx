import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { VantorDemoBanner as texts } from "ov-components/Locales/sections/orvela_mobile/VantorDemoBanner";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";

/** At the foot of a page whose changes the demo doesn't keep. */
export function VantorDemoBanner() {
  const appState = useStore("appState");
  useChanges(appState, "change:inDemoMode");
  const { saveDoesNotOccur } = useTexts(texts);
  if (!appState?.inDemoMode) return null;
  return (
    <div
      data-component-name="VantorDemoBanner"
      style={{
        flex: "none",
        // One line is 2em high; large letters may need more lines.
        lineHeight: 1.4,
        padding: "0.3em 0",
        textAlign: "center",
        // White on this grey is legible only in large or bold letters.
        fontWeight: Theme.Font.WEIGHT_BOLD,
        color: "white",
        backgroundColor: "rgba(0,0,0,0.5)",
      }}
    >
      {saveDoesNotOccur}
    </div>
  );
}
