import { useColors } from "ov-components/ColorsProvider";
import { Switch } from "ov-components/internal/Switch";
import { SlideToUnlock as texts } from "ov-components/Locales/sections/ov_components/SlideToUnlock";
import { useTexts } from "ov-components/Locales/useTexts";
import { type ElementSize, useElementSize } from "ov-components/utils/useElementSize";

interface SlideToUnlockProps {
  /** Whether the switch is locked. Its handle is then at the right end. */
  locked: boolean;
  onChange: (locked: boolean) => void;
  disabled?: boolean;
  /** The text on the locked switch. Screen readers always use this text as the switch's name. */
  lockedLabel?: string;
  unlockedLabel?: string;
}

/**
 * A switch for actions that mustn't happen by an accidental tap: the user has to drag the handle past the middle. The
 * switch is as wide as its container.
 */
export function SlideToUnlock(props: SlideToUnlockProps) {
  const words = useTexts(texts);
  const { locked, onChange, disabled, lockedLabel = words.locked, unlockedLabel = words.unlocked } = props;
  const colors = useColors();
  const [measureRef, size] = useElementSize();
  return (
    <div
      ref={measureRef}
      data-component-name="SlideToUnlock"
      style={{ display: "flex", width: "100%", height: "1.6em" }}
    >
      {size && (
        <Switch
          {...size}
          checked={locked}
          onChange={onChange}
          changeOnTap={false}
          disabled={disabled}
          aria-label={lockedLabel}
          offColor={colors.RED}
          offBackgroundText={<TrackLabel {...size} text={unlockedLabel} />}
          onBackgroundText={<TrackLabel {...size} text={lockedLabel} />}
        />
      )}
    </div>
  );
}

/** The assumed width of a letter, in em, to calculate the font size at which a label fits. */
const LETTER_WIDTH = 0.6;

/**
 * A text on the track. Its font size shrinks so that the handle, whose width is the height of the track, doesn't
 * cover the text.
 */
function TrackLabel({ text, width, height }: ElementSize & { text: string }) {
  const fontSize = `min(1em, ${(width - height) / (text.length * LETTER_WIDTH)}px)`;
  return <span style={{ fontSize }}>{text}</span>;
}
