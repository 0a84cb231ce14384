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
  /** The videos to show. The parent has to render this page again when the collection changes. */
  collection: RecordedVideoCollection;
  /** The URL of a filtered list of videos. */
  filterHref?: string;
}

/** The page with the recorded videos of a building and the used storage. */
export function RecordedVideoPage({ collection, filterHref }: RecordedVideoPageProps) {
  const { title, noVideos, notLoaded } = useTexts(texts);
  const session = useStore("session");
  useChanges(session, "change:account");
  const account = session?.get("account");

  // Loads the amount of used storage once. Each later change of a video updates the amount.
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
