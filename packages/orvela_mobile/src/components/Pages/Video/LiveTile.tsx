import type { Camera } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { useIsLargeAppLayout } from "ov-components/AppContainerBreakpointProvider";
import { useColors } from "ov-components/ColorsProvider";
import { IconCameraDisconnected } from "ov-components/Icons";
import { Spinner } from "ov-components/Spinner";
import { Theme } from "ov-components/Theme";
import { lighten } from "ov-components/utils/colors";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { Video } from "ov-components/Video";
import type { ReactNode } from "react";
import { StartButton } from "./StartButton";
import { VideoFeedPlayerManager } from "./VideoFeedPlayerManager";
import { VideoPlayerManager } from "./VideoPlayerManager";

/** The live picture of one camera on a page with several, or a text that says why there is none. */
export function LiveTile({ camera }: { camera: DeviceWith<typeof Camera> }) {
  const name = camera.get("name");
  return (
    <VideoFeedPlayerManager model={camera}>
      {({ source, mediaType, isLoading, isOver, onFirstFrameShown, onEnded }) => {
        if (isOver) return <DisconnectedTile name={name} />;
        return (
          <Tile isPlaying={!isLoading}>
            {source ? (
              <VideoPlayerManager autoplay source={source} mediaType={mediaType} onEnded={onEnded}>
                {({ isBlocked, isBuffering, videoProps, play }) => (
                  <Video {...videoProps} fullWidth onFirstFrameShown={onFirstFrameShown}>
                    {isBlocked && <StartButton onTap={play} />}
                    {!isBlocked && (isLoading || isBuffering) && (
                      <LoadingPlaceholder name={name} isOverPicture={!isLoading} />
                    )}
                  </Video>
                )}
              </VideoPlayerManager>
            ) : (
              <LoadingPlaceholder name={name} />
            )}
          </Tile>
        );
      }}
    </VideoFeedPlayerManager>
  );
}

export function DisconnectedTile({ name }: { name: string | undefined }) {
  return (
    <Tile>
      <DisconnectedPlaceholder name={name} />
    </Tile>
  );
}

/**
 * The frame of one camera's picture. Small and large screens get the same elements, so that a video continues when
 * the phone is turned. The filter `TRUE_COLORS` undoes the inversion of colours in dark mode.
 */
function Tile({ isPlaying = false, children }: { isPlaying?: boolean; children: ReactNode }) {
  const isLargeAppLayout = useIsLargeAppLayout();
  const frame = isLargeAppLayout ? styles.half : isPlaying ? styles.asHighAsPicture : styles.full;
  return (
    <div style={{ ...frame, filter: Theme.TRUE_COLORS }}>
      <div style={isLargeAppLayout || !isPlaying ? styles.filling : undefined}>{children}</div>
    </div>
  );
}

interface LoadingPlaceholderProps {
  name: string | undefined;
  /**
   * Whether the placeholder covers a video that is paused until more data have loaded. The picture is then darkened.
   */
  isOverPicture?: boolean;
}

function LoadingPlaceholder({ name, isOverPicture = false }: LoadingPlaceholderProps) {
  const { OVERLAY_BACKGROUND } = useColors();
  const backgroundColor = isOverPicture ? OVERLAY_BACKGROUND : undefined;
  return (
    <div style={{ ...styles.placeholder, backgroundColor }}>
      <Spinner diameter={20} strokeWidth={5} color="#ffffff" />
      {name}
    </div>
  );
}

function DisconnectedPlaceholder({ name }: { name: string | undefined }) {
  const { RED } = useColors();
  return (
    <div style={{ ...styles.placeholder, color: lighten(RED, 0.2) }}>
      <IconCameraDisconnected size={20} />
      {name}
    </div>
  );
}

const styles = prefixStyles({
  // The padding gives the tile the aspect ratio 4:3.
  half: { position: "relative", width: "50%", paddingBottom: "37.5%" },
  full: { position: "relative", width: "100%", paddingBottom: "75%" },
  asHighAsPicture: { width: "100%" },
  filling: {
    ...Theme.Styles.flexLayout,
    justifyContent: "center",
    ...Theme.Styles.cover,
  },
  placeholder: {
    ...Theme.Styles.flexLayout,
    justifyContent: "center",
    gap: "0.5em",
    width: "100%",
    height: "100%",
    color: "#ffffff",
  },
});
