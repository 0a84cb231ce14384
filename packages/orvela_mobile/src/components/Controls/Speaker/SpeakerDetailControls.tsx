import { DetailsControlWrapper } from "orvela_mobile/components/Controls/wrappers/DetailsControlWrapper";
import type { Speaker } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { Button } from "ov-components/Button";
import { IconFastForward, IconPause, IconPlay, IconRewind } from "ov-components/Icons";
import { Speaker as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Speaker";
import { useTexts } from "ov-components/Locales/useTexts";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { togglePlaying } from "./togglePlaying";
import { VolumeSlider } from "./VolumeSlider";

/** The controls of a speaker on its page: playback and volume. */
export function SpeakerDetailControls({ model }: { model: DeviceWith<typeof Speaker> }) {
  const { play, pause, previous, next } = useTexts(texts);
  const isPlaying = model.get("is_playing");
  return (
    <DetailsControlWrapper>
      <div style={styles.buttons}>
        <Button aria-label={previous} disabled={!model.canSeekPrevious()} onTap={model.seekPrevious}>
          <IconRewind />
        </Button>
        <Button aria-label={isPlaying ? pause : play} onTap={() => togglePlaying(model)}>
          {isPlaying ? <IconPause /> : <IconPlay />}
        </Button>
        <Button aria-label={next} disabled={!model.canSeekNext()} onTap={model.seekNext}>
          <IconFastForward />
        </Button>
      </div>
      <VolumeSlider model={model} />
    </DetailsControlWrapper>
  );
}

const styles = prefixStyles({
  buttons: { display: "flex", justifyContent: "center", gap: "0.5em", marginBottom: "1em" },
});
