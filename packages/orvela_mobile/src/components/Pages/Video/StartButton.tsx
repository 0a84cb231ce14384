import { Button } from "ov-components/Button";
import { useColors } from "ov-components/ColorsProvider";
import { IconPlay } from "ov-components/Icons";
import { VideoControls as texts } from "ov-components/Locales/sections/ov_components/VideoControls";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** A play button over the darkened picture, for web views that only start a video in response to a tap. */
export function StartButton({ onTap }: { onTap: () => void }) {
  const { OVERLAY_BACKGROUND } = useColors();
  const { play } = useTexts(texts);
  return (
    <div style={{ ...styles.layer, backgroundColor: OVERLAY_BACKGROUND }}>
      <Button theme="overlay" aria-label={play} needsTrustedTap onTap={onTap} style={styles.button}>
        <IconPlay size={64} />
      </Button>
    </div>
  );
}

const styles = prefixStyles({
  layer: { ...Theme.Styles.cover, ...Theme.Styles.flexLayout, justifyContent: "center" },
  button: { pointerEvents: "auto" },
});
