import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { VantorDemoBanner as texts } from "ov-components/Locales/sections/orvela_mobile/VantorDemoBanner";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";

/** Tells users of the demo that changes on this page aren't saved. Renders nothing outside of the demo. */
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
        // Leaves space between lines, since the text may wrap if the user has chosen a large font.
        lineHeight: 1.4,
        padding: "0.3em 0",
        textAlign: "center",
        // Bold, since normal white text on this grey has too little contrast.
        fontWeight: Theme.Font.WEIGHT_BOLD,
        color: "white",
        backgroundColor: "rgba(0,0,0,0.5)",
      }}
    >
      {saveDoesNotOccur}
    </div>
  );
}
