import type { RecordedVideoCollection } from "orvela_mobile/models/recorded_video_collection";
import { ItemList } from "ov-components/ItemList";
import { Section } from "ov-components/Section";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { RecordedVideoFacts } from "./RecordedVideoFacts";
import { RecordedVideoThumbnail } from "./RecordedVideoThumbnail";

/** The recorded videos as a grid of cards. */
export function RecordedVideoList({ videos }: { videos: RecordedVideoCollection }) {
  const named = videos.filter((video) => Boolean(video.get("name")));
  const items = named.map((video) => ({
    id: video.id ?? video.cid,
    "data-item-type": "video",
    updateKey: [video.cid, video.countChanges(), video.isEditable()].join(),
    style: styles.card,
    childWrapperStyle: styles.thumbnail,
    label: <RecordedVideoFacts video={video} />,
    children: <RecordedVideoThumbnail video={video} videos={videos} />,
  }));
  return (
    <Section>
      <ItemList id="videos" items={items} itemsWrapperProps={{ style: styles.cards }} />
    </Section>
  );
}

const styles = prefixStyles({
  cards: {
    display: "grid",
    gridTemplateColumns: "repeat(auto-fill, minmax(min(322px, 100%), 1fr))",
    gap: 10,
  },
  card: {
    alignItems: "flex-start",
    boxSizing: "border-box",
    height: "100%",
    padding: "0 0.5em",
    border: "1px solid #e3e3e3",
    borderRadius: 4,
  },
  thumbnail: { padding: "0.5em 0", height: "auto" },
});
