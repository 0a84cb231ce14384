import { SpinnerOverlay } from "orvela_mobile/components/SpinnerOverlay";
import { BackButton } from "orvela_mobile/components/TopBar/BackButton";
import { saveScreenshotWithPermissionCheck } from "orvela_mobile/screenshotUtils/saveScreenshotWithPermissionCheck";
import { VideoFeed as texts } from "ov-components/Locales/sections/orvela_mobile/pages/VideoFeed";
import { useTexts } from "ov-components/Locales/useTexts";
import { outOfReach } from "ov-components/utils/outOfReach";
import { type FeedModel, VideoFeedPlayerManager } from "./VideoFeedPlayerManager";
import { VideoPlayerPage } from "./VideoPlayerPage";
import { WideTopBar } from "./WideTopBar";

interface VideoFeedPlayerPageProps {
  model: FeedModel;
  onRequestClose: () => void;
}

/** The live picture of a camera, or a recorded video. A spinner covers the page until the first picture appears. */
export function VideoFeedPlayerPage({ model, onRequestClose }: VideoFeedPlayerPageProps) {
  const { loading, loadingHD } = useTexts(texts);
  return (
    <VideoFeedPlayerManager model={model} onRequestClose={onRequestClose}>
      {(feed) => (
        <>
          <div {...outOfReach(feed.isLoading)} style={{ display: "contents" }}>
            {feed.source && (
              <VideoPlayerPage
                feed={feed}
                source={feed.source}
                onBack={onRequestClose}
                onScreenshot={saveScreenshotWithPermissionCheck}
              />
            )}
          </div>
          {feed.isLoading && (
            <SpinnerOverlay backgroundAlpha={1} message={feed.isHD ? loadingHD : loading}>
              {/* The back button lets the user leave while a slow camera is still loading. */}
              <WideTopBar title={feed.title} iconLeft={<BackButton onTap={onRequestClose} />} />
            </SpinnerOverlay>
          )}
        </>
      )}
    </VideoFeedPlayerManager>
  );
}
