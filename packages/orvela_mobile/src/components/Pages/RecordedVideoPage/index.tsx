import { PagedListFrame } from "orvela_mobile/components/PageFrame/PagedListFrame";
import { VideoQuotaSummary } from "orvela_mobile/components/VideoQuotaSummary";
import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { usePageState } from "orvela_mobile/history/usePageState";
import type { RecordedVideoCollection } from "orvela_mobile/models/recorded_video_collection";
import { RecordedVideoPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/RecordedVideoPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { useEffect } from "react";
import { RecordedVideoList } from "./RecordedVideoList";

interface RecordedVideoPageProps {
  /** The videos. The parent has to render the page again when they change. */
  collection: RecordedVideoCollection;
  /** The URL of a part of the videos. */
  filterHref?: string;
}

/** The page with the recorded videos of a building and the used storage. */
export function RecordedVideoPage({ collection, filterHref }: RecordedVideoPageProps) {
  const { title, noVideos, notLoaded } = useTexts(texts);
  const session = useStore("session");
  useChanges(session, "change:account");
  const account = session?.get("account");

  // Loads the used storage once. It is updated after each change of the videos.
  const [isQuotaRead, setQuotaRead] = usePageState("isQuotaRead", () => false);
  useEffect(() => {
    if (isQuotaRead || !account) return;
    account.fetch().catch(() => {});
    setQuotaRead(true);
  }, [isQuotaRead, setQuotaRead, account]);

  return (
    <PagedListFrame
      name="RecordedVideoPage"
      title={title}
      trackingKey="RecordedVideoPage"
      collection={collection}
      filterHref={filterHref}
      emptyMessage={noVideos}
      notLoadedMessage={notLoaded}
      introduction={account && <VideoQuotaSummary account={account} />}
    >
      <RecordedVideoList videos={collection} />
    </PagedListFrame>
  );
}
