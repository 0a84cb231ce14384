import { CurrentLocationCollectionProvider } from "orvela_mobile/components/CurrentLocationCollectionProvider";
import { makeLoaderComponent } from "orvela_mobile/components/Routing/Loading";
import { defineRoute } from "orvela_mobile/components/Routing/route";
import { history } from "orvela_mobile/history";

const VideoFeedPlayerPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/Video/VideoFeedPlayerPage").then(
    (module) => module.VideoFeedPlayerPage,
  ),
);
const MultiVideoFeedPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/Video/MultiVideoFeedPage").then(
    (module) => module.MultiVideoFeedPage,
  ),
);
const RecordedVideoPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/RecordedVideoPage").then((module) => module.RecordedVideoPage),
);
const SchemaEditPage = makeLoaderComponent(() =>
  import("orvela_mobile/components/Pages/SchemaEditPage").then((module) => module.SchemaEditPage),
);

export const routes = [
  defineRoute({
    path: "/app/video-feed",
    needsInternet: true,
    render: ({ model }) => <VideoFeedPlayerPage model={model} onRequestClose={() => history.goBack()} />,
  }),
  defineRoute({
    path: "/app/multi-video-feed",
    needsInternet: true,
    render: ({ group }) => <MultiVideoFeedPage group={group} />,
  }),
  // Defines the list of recorded videos, although no page links to it.
  defineRoute({
    path: "/app/videos",
    needsInternet: true,
    render: (state) => (
      <CurrentLocationCollectionProvider collectionName="recordedVideos">
        {(videos) => <RecordedVideoPage collection={videos} filterHref={state?.filterHref} />}
      </CurrentLocationCollectionProvider>
    ),
  }),
  defineRoute({
    path: "/app/videos/edit",
    needsInternet: true,
    render: ({ editSchema, onCommitted, onDeleted }) => (
      <SchemaEditPage schema={editSchema} onCommitted={onCommitted} onDeleted={onDeleted} />
    ),
  }),
];
