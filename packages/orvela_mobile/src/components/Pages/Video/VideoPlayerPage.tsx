import { Page } from "orvela_mobile/components/Page";
import { DumbBackButton } from "orvela_mobile/components/TopBar/BackButton";
import { CommonAppBarContainer } from "orvela_mobile/components/TopBar/CommonAppBarContainer";
import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { PlatformInterface } from "orvela_mobile/platform";
import { BackButtonResponder } from "ov-components/BackButtonResponder";
import { useColors } from "ov-components/ColorsProvider";
import { Fade } from "ov-components/Effects/Fade";
import { VideoFeed as texts } from "ov-components/Locales/sections/orvela_mobile/pages/VideoFeed";
import { useTexts } from "ov-components/Locales/useTexts";
import { Spinner } from "ov-components/Spinner";
import { useTappable } from "ov-components/Tappable";
import { Theme } from "ov-components/Theme";
import { useLeftInset } from "ov-components/useLeftInset";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useElementSize } from "ov-components/utils/useElementSize";
import { Video, VideoControls } from "ov-components/Video";
import { getVideoKind } from "ov-components/Video/mediaTypes";
import type { ReactNode } from "react";
import { fitPicture } from "./fitPicture";
import { PanTilt } from "./PanTilt";
import { StartButton } from "./StartButton";
import { useShownControls } from "./useShownControls";
import type { Feed } from "./VideoFeedPlayerManager";
import { VideoPlayerManager } from "./VideoPlayerManager";

interface VideoPlayerPageProps {
  feed: Feed;
  source: string;
  onBack: () => void;
  onScreenshot: (image: string) => void;
}

/** A full-screen video, with a top bar and controls that disappear while it plays. */
export function VideoPlayerPage({ feed, source, onBack, onScreenshot }: VideoPlayerPageProps) {
  const { mediaType, isStream, isLive, isRecording, turning } = feed;
  const [measuredRef, size] = useElementSize();
  const [areControlsShown, showControls] = useShownControls();
  const isScreenReaderRunning = useStore("isScreenReaderRunning");
  const canRecord = useHasVideoStorage() && isLive;
  const canSavePicture = getVideoKind(mediaType) === "pictures" && PlatformInterface.isImageSaveSupported();

  return (
    <Page name="VideoPlayerPage" fullyLoaded>
      <VideoPlayerManager
        autoplay
        source={source}
        mediaType={mediaType}
        onEnded={feed.onEnded}
        onBlocked={feed.onBlocked}
        onScreenshot={onScreenshot}
      >
        {({ isPlaying, isBlocked, isBuffering, videoProps, play, pause, stop, screenshot }) => {
          // Screen readers can't tap the picture to bring hidden controls back.
          const areVisible = areControlsShown || isBuffering || !isPlaying || isScreenReaderRunning;
          const answerBackPress = () => {
            if (areVisible) onBack();
            else showControls();
            return { handled: true };
          };
          return (
            <div ref={measuredRef} style={styles.page}>
              <BackButtonResponder onPressed={answerBackPress} />
              <Fade visible={areVisible} style={styles.topBar}>
                <CommonAppBarContainer
                  title={feed.title}
                  iconLeft={<DumbBackButton onTap={onBack} />}
                  iconRight={null}
                />
              </Fade>
              <PlayerArea onTap={showControls}>
                <div
                  data-is-playing={isPlaying}
                  data-is-buffering={isBuffering}
                  style={{ ...styles.picture, ...fitPicture(size, mediaType, feed.aspectRatio) }}
                >
                  <Video {...videoProps} panZoomEnabled onFirstFrameShown={feed.onFirstFrameShown}>
                    {isBuffering && <Buffering />}
                    {isStream && isBlocked && <StartButton onTap={play} />}
                    <Fade visible={areVisible} style={styles.controls}>
                      <VideoControls
                        play={isStream ? undefined : { disabled: isPlaying, onTap: play }}
                        pause={isStream ? undefined : { disabled: !isPlaying, onTap: pause }}
                        stop={{ disabled: !isPlaying, onTap: stop }}
                        record={
                          canRecord
                            ? { disabled: !isPlaying, active: isRecording, onTap: feed.onRecord }
                            : undefined
                        }
                        screenshot={canSavePicture ? { disabled: !isPlaying, onTap: screenshot } : undefined}
                      />
                      {turning && <PanTilt {...turning} />}
                    </Fade>
                  </Video>
                </div>
              </PlayerArea>
            </div>
          );
        }}
      </VideoPlayerManager>
    </Page>
  );
}

/** The black background of the video. It reaches the edges of the screen. */
function PlayerArea({ onTap, children }: { onTap: () => void; children: ReactNode }) {
  const { tapTargetRefHandler } = useTappable({ onTap });
  const leftInset = useLeftInset();
  const width = `calc(100% + ${leftInset} + ${Theme.Padding.SAFE_AREA_RIGHT})`;
  return (
    <div
      ref={tapTargetRefHandler}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: pressing a key shows the hidden controls again, like a tap
      tabIndex={0}
      style={{ ...styles.playerArea, left: `calc(-1 * ${leftInset})`, width }}
    >
      {children}
    </div>
  );
}

/** Darkens the picture while the video is buffering. Doesn't block taps on the controls. */
function Buffering() {
  const { OVERLAY_BACKGROUND } = useColors();
  const { buffering } = useTexts(texts);
  return (
    <div role="status" style={{ ...styles.buffering, backgroundColor: OVERLAY_BACKGROUND }}>
      <Spinner diameter={64} color="#ffffff" />
      {buffering}
    </div>
  );
}

/** Whether the account has storage for videos. Without storage, users can't record. */
function useHasVideoStorage(): boolean {
  const account = useStore("session")?.get("account");
  useChanges(account, "change:video_storage_quota");
  return Number(account?.get("video_storage_quota") ?? 0) > 0;
}

const styles = prefixStyles({
  page: Theme.Styles.cover,
  topBar: { position: "absolute", top: 0, left: 0, width: "100%", zIndex: 1 },
  playerArea: {
    ...Theme.Styles.flexLayout,
    justifyContent: "center",
    position: "absolute",
    height: "100%",
    backgroundColor: "#000000",
    outline: "none",
    filter: Theme.TRUE_COLORS,
  },
  picture: { ...Theme.Styles.flexFixed, position: "relative", overflow: "hidden" },
  buffering: {
    ...Theme.Styles.flexLayout,
    flexDirection: "column",
    justifyContent: "center",
    gap: "0.5em",
    position: "absolute",
    width: "100%",
    height: "100%",
    color: "#ffffff",
  },
  controls: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
});
