import { Button } from "ov-components/Button";
import { useColors } from "ov-components/ColorsProvider";
import { Blink } from "ov-components/Effects/Blink";
import { IconCircle, IconPause, IconPlay, IconSnapshot, IconStop } from "ov-components/Icons";
import { VideoControls as texts } from "ov-components/Locales/sections/ov_components/VideoControls";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface ControlState {
  disabled?: boolean;
  onTap: () => void;
}

/** The state of each button in the bar at the bottom of a video. Buttons without a state aren't shown. */
interface VideoControlsProps {
  play?: ControlState;
  pause?: ControlState;
  stop?: ControlState;
  /** The record button blinks in red while `active`. */
  record?: ControlState & { active: boolean };
  screenshot?: ControlState;
}

/** The bar with buttons at the bottom of a video. */
export function VideoControls({ play, pause, stop, record, screenshot }: VideoControlsProps) {
  const { OVERLAY_BACKGROUND, RED } = useColors();
  const labels = useTexts(texts);
  return (
    <div data-component-name="VideoControls" style={{ ...styles.bar, backgroundColor: OVERLAY_BACKGROUND }}>
      {play && (
        <Button theme="overlay" aria-label={labels.play} needsTrustedTap {...play}>
          <IconPlay />
        </Button>
      )}
      {pause && (
        <Button theme="overlay" aria-label={labels.pause} {...pause}>
          <IconPause />
        </Button>
      )}
      {stop && (
        <Button theme="overlay" aria-label={labels.stop} {...stop}>
          <IconStop />
        </Button>
      )}
      {record && (
        <Blink enabled={record.active}>
          <Button
            theme="overlay"
            aria-label={labels.record}
            aria-pressed={record.active}
            disabled={record.disabled}
            onTap={record.onTap}
            buttonContentStyle={{ color: record.active ? RED : undefined }}
          >
            <IconCircle />
          </Button>
        </Blink>
      )}
      {screenshot && (
        <div style={styles.end}>
          <Button theme="overlay" {...screenshot}>
            <IconSnapshot />
            <span style={styles.text}>{labels.screenshot}</span>
          </Button>
        </div>
      )}
    </div>
  );
}

const styles = prefixStyles({
  bar: {
    ...Theme.Styles.flexLayout,
    position: "absolute",
    bottom: 0,
    left: 0,
    right: 0,
    pointerEvents: "auto",
  },
  end: { marginLeft: "auto" },
  text: { marginLeft: 4 },
});
