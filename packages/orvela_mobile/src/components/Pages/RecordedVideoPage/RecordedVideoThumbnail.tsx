import type { RecordedVideo } from "orvela_mobile/models/recorded_video";
import type { RecordedVideoCollection } from "orvela_mobile/models/recorded_video_collection";
import { Button } from "ov-components/Button";
import { ButtonGroup } from "ov-components/ButtonGroup";
import { useColors } from "ov-components/ColorsProvider";
import { IconPlay } from "ov-components/Icons";
import { commonTexts } from "ov-components/Locales/commonTexts";
import { useTexts } from "ov-components/Locales/useTexts";
import { NoStyleButton } from "ov-components/NoStyleButton";
import { ACTIVE_DARKEN_AMOUNT, useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { darken } from "ov-components/utils/colors";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useState } from "react";
import { askToDeleteVideo, editVideo, playVideo } from "./RecordedVideoListActions";

interface RecordedVideoThumbnailProps {
  video: RecordedVideo;
  /** The list that contains the video. */
  videos: RecordedVideoCollection;
}

/** The thumbnail of a recorded video. A tap plays the video. Users with permission also see buttons to edit it. */
export function RecordedVideoThumbnail({ video, videos }: RecordedVideoThumbnailProps) {
  const words = useTexts(commonTexts);
  const { TEXT } = useColors();
  const { active, tapTargetRefHandler } = useTappable({ onTap: () => playVideo(video) });
  const { name, thumbnail, aspectRatio } = video.attributes;
  // Whether the picture couldn't be loaded, such as after its URL has expired. Hides the browser's icon for broken
  // pictures.
  const [isBroken, setIsBroken] = useState(false);
  return (
    <div style={styles.block}>
      <NoStyleButton innerRef={tapTargetRefHandler} style={{ ...styles.target, backgroundColor: TEXT }}>
        {/* The padding keeps the shape of the picture while the picture is loading. */}
        <div style={{ paddingTop: `${100 / (Number(aspectRatio) || 4 / 3)}%` }} />
        <img
          src={thumbnail}
          alt={name}
          onLoad={() => setIsBroken(false)}
          onError={() => setIsBroken(true)}
          style={{ ...styles.picture, opacity: isBroken ? 0 : 1 }}
        />
        <div style={styles.icon}>
          <IconPlay color={active ? darken(PLAY_COLOR, ACTIVE_DARKEN_AMOUNT) : PLAY_COLOR} />
        </div>
      </NoStyleButton>
      {video.isEditable() && (
        <ButtonGroup>
          <Button style={styles.button} onTap={() => editVideo(video, videos)}>
            {words.edit}
          </Button>
          <Button style={styles.button} onTap={() => askToDeleteVideo(video, videos)}>
            {words.delete}
          </Button>
        </ButtonGroup>
      )}
    </div>
  );
}

const PLAY_COLOR = "#ffffff";
const filling = { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" } as const;

const styles = prefixStyles({
  block: { width: "8.75em" },
  target: {
    display: "block",
    position: "relative",
    width: "100%",
    overflow: "hidden",
    color: PLAY_COLOR,
    cursor: "pointer",
    filter: Theme.TRUE_COLORS,
  },
  picture: { ...filling, objectFit: "cover" },
  icon: { ...filling, ...Theme.Styles.flexLayout, justifyContent: "center", fontSize: "2.5em" },
  button: { padding: "0.6em 0.1em", fontSize: "0.75em", borderRadius: 0 },
});
