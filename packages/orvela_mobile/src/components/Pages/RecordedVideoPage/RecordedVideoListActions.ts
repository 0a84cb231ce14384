import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { reloadAndGoBack } from "orvela_mobile/components/Routing/reloadAndGoBack";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { history } from "orvela_mobile/history";
import type { RecordedVideo } from "orvela_mobile/models/recorded_video";
import type { RecordedVideoCollection } from "orvela_mobile/models/recorded_video_collection";
import { getTexts } from "ov-components/Locales/getTexts";
import { RecordedVideoPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/RecordedVideoPage";

export const playVideo = (model: RecordedVideo) => history.push("/app/video-feed", { model });

export const editVideo = (video: RecordedVideo, videos: RecordedVideoCollection) =>
  openOnceRead(
    () => video.createEditSchema(),
    (editSchema) =>
      history.push("/app/videos/edit", {
        editSchema,
        onCommitted: () => reloadAndGoBack(() => video.fetch().then(updateQuota)),
        onDeleted: () => reloadAndGoBack(() => reloadPage(videos).then(updateQuota)),
      }),
  );

export function askToDeleteVideo(video: RecordedVideo, videos: RecordedVideoCollection) {
  async function destroy() {
    try {
      await video.destroy({ wait: true });
    } finally {
      await reloadPage(videos).then(updateQuota);
    }
  }
  showConfirmationDialog({
    message: getTexts(texts).deleteConfirmation,
    onConfirm: () => Dispatch("RUN_PROMISE_WITH_SPINNER", destroy),
  });
}

/** Fetches the account, which contains the used storage for videos. */
const updateQuota = async () => Store.session?.get("account")?.fetch();

/** Loads the current page of the list again. If the server sends no page numbers, the whole list is one page. */
const reloadPage = async (videos: RecordedVideoCollection): Promise<unknown> =>
  videos.getPages().length > 0 ? videos.fetchCurrentPage() : videos.fetch();
