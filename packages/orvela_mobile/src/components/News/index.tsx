import { useChanges, useListChanges } from "orvela_mobile/flux_like/hooks";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { NewsCollection } from "orvela_mobile/models/news_collection";
import { useState } from "react";
import { DumbNews } from "./DumbNews";

/** Shows news about the service. Each page of the list contains one item. */
export function News({ collection }: { collection: NewsCollection }) {
  useListChanges(collection);
  useChanges(LocalSettings, "settings_changed");
  const [isLoading, setIsLoading] = useState(false);
  const { headline, published, content } = collection.at(0)?.attributes ?? {};

  async function turnPage(fetchPage: () => Promise<void>) {
    setIsLoading(true);
    // Ignores a failed request. The current news item then stays.
    await fetchPage().catch(() => {});
    setIsLoading(false);
  }

  return (
    <DumbNews
      headline={headline}
      publishedDate={published}
      content={content}
      isLoading={isLoading}
      hasPreviousPage={collection.hasPreviousPage()}
      showPreviousPage={() => turnPage(() => collection.fetchPreviousPage())}
      hasNextPage={collection.hasNextPage()}
      showNextPage={() => turnPage(() => collection.fetchNextPage())}
      isShowNewsChecked={LocalSettings.getShowNews()}
      onShowNewsClicked={() => LocalSettings.setShowNews(!LocalSettings.getShowNews())}
    />
  );
}
