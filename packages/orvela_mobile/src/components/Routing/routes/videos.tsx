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
];
