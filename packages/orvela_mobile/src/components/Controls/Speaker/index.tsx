import { TileControlWrapper } from "orvela_mobile/components/Controls/wrappers/TileControlWrapper";
import { chooseVolumeIcon } from "orvela_mobile/icons/levelIcons";
import type { Speaker as SpeakerFeature } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { IconPause, IconPlay } from "ov-components/Icons";
import { Speaker as texts } from "ov-components/Locales/sections/orvela_mobile/controls/Speaker";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useChangeCycle } from "ov-components/utils/useChangeCycle";
import { type ReactNode, useState } from "react";
import { togglePlaying } from "./togglePlaying";
import { VolumeSlider } from "./VolumeSlider";

/** How long the volume slider stays open after the last change, in milliseconds. */
const VOLUME_TIME = 5000;

/** The controls of a speaker on its tile: a button for playback, and one that opens the volume slider for a while. */
export function Speaker({ model }: { model: DeviceWith<typeof SpeakerFeature> }) {
  const { play, pause, volume } = useTexts(texts);
  const [showsVolume, setShowsVolume] = useState(false);
  const volumeChange = useChangeCycle({
    quietTime: VOLUME_TIME,
    onStart: () => setShowsVolume(true),
    onEnd: () => setShowsVolume(false),
  });
  const isPlaying = model.get("is_playing");
  const PlayIcon = isPlaying ? IconPause : IconPlay;
  const VolumeIcon = chooseVolumeIcon(model.get("volume"));
  return (
    <TileControlWrapper>
      <BandButton label={isPlaying ? pause : play} onTap={() => togglePlaying(model)}>
        <PlayIcon className="device-control-disclosure-action" />
      </BandButton>
      {showsVolume ? (
        <VolumeSlider
          model={model}
          onDragStart={volumeChange.hold}
          onDragEnd={volumeChange.release}
          style={styles.slider}
        />
      ) : (
        <BandButton label={volume} onTap={volumeChange.touch}>
          <VolumeIcon className="device-control-disclosure-action" />
        </BandButton>
      )}
    </TileControlWrapper>
  );
}

interface BandButtonProps {
  label: string;
  onTap: () => void;
  children: ReactNode;
}

function BandButton({ label, onTap, children }: BandButtonProps) {
  return (
    <NoStyleButton aria-label={label} onTap={onTap} style={styles.button}>
      <div className="device-control-disclosure">{children}</div>
    </NoStyleButton>
  );
}

const styles = prefixStyles({
  button: { flex: "1 1 0", height: "100%" },
  slider: { flex: "3 1 0", margin: "1em 0.5em" },
});
