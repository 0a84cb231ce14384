/** Live and recorded videos of cameras. */
import { find, findDevice } from "../account";
import { defineArea } from "../area";
import { clip, cutSecond, streamHeader, takePicture } from "../media";
import { MediaFile, Refusal } from "../reply";
import { type Call, on } from "../router";

/** A live video that the app has opened. */
interface Feed {
  id: string;
  openedAt: number;
  isRecording: boolean;
}

declare module "../account" {
  interface Account {
    feeds: Feed[];
  }
}

/** How long an HD camera needs before its stream starts, in seconds. */
const HD_DELAY = 2;
const SECONDS_LISTED = 5;

defineArea({ start: () => ({ feeds: [] }) });

let openedFeeds = 0;

function openFeed(call: Call): Feed {
  const { id } = findDevice(call);
  const feed = { id: `${id}-${++openedFeeds}`, openedAt: Date.now(), isRecording: false };
  call.account.feeds.push(feed);
  return feed;
}

const findFeed = ({ account, params }: Call) =>
  find(account.feeds, ({ id }) => id === params.feed, "video feed");

function closeFeed(call: Call) {
  const closed = findFeed(call);
  call.account.feeds = call.account.feeds.filter((feed) => feed !== closed);
  return {};
}

on("GET /mobile/videos/:video/hd_url", ({ address }) => ({ url: `${address}/feeds/clip.mp4` }));

on("GET /feeds/clip.mp4", () => new MediaFile("video/mp4", clip));

on("GET /mobile/devices/:device/jpeg_url", (call) => ({
  url: `${call.address}/feeds/jpeg/${openFeed(call).id}`,
}));

on("GET /feeds/jpeg/:feed", (call) => {
  const feed = findFeed(call);
  if (call.query.get("record") === "true") feed.isRecording = true;
  return new MediaFile("image/jpeg", takePicture());
});

on("GET /feeds/Stop/:feed", closeFeed);

on("GET /mobile/devices/:device/hd_url", (call) => {
  const { id } = openFeed(call);
  return {
    url: `${call.address}/feeds/hls/${id}/playlist.m3u8`,
    record_url: `/mobile/feeds/${id}/record`,
    stop_url: `/mobile/feeds/${id}/stop`,
  };
});

on("GET /feeds/hls/:feed/playlist.m3u8", (call) => {
  const age = Math.floor((Date.now() - findFeed(call).openedAt) / 1000);
  if (age < HD_DELAY) throw new Refusal(403, "The camera is not ready yet.");
  const first = Math.max(0, age - SECONDS_LISTED);
  const lines = [
    "#EXTM3U",
    "#EXT-X-VERSION:7",
    "#EXT-X-TARGETDURATION:1",
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    '#EXT-X-MAP:URI="header.mp4"',
  ];
  for (let second = first; second < age; second++) lines.push("#EXTINF:1,", `${second}.m4s`);
  return new MediaFile("application/vnd.apple.mpegurl", lines.join("\n"));
});

on("GET /feeds/hls/:feed/:part", (call) => {
  findFeed(call);
  const second = Number.parseInt(call.params.part, 10);
  return new MediaFile("video/mp4", Number.isNaN(second) ? streamHeader : cutSecond(second));
});

on("POST /mobile/feeds/:feed/record", (call) => {
  findFeed(call).isRecording = true;
  return {};
});

on("POST /mobile/feeds/:feed/stop", closeFeed);
