import { listLinks } from "orvela_mobile/framework/link";
import { http } from "orvela_mobile/http/client";
import type { RequestHandle, RequestOptions } from "orvela_mobile/http/request";
import { Url } from "orvela_mobile/url";
import { getTexts } from "ov-components/Locales/getTexts";
import { video_feed as texts } from "ov-components/Locales/sections/orvela_mobile/models/video_feed";
import { sleep } from "ov-components/utils/sleep";
import { getVideoKind, mediaTypes } from "ov-components/Video/mediaTypes";

/** The camera or recorded video that is played. Events of the feed are raised on this object. */
interface FeedSource {
  /** The attributes of the camera or video, with `quality`, `mediaType` and `_links`. */
  readonly attributes: object;
  url(): string | undefined;
  trigger(event: string, ...args: unknown[]): unknown;
}

interface SourceAttributes {
  quality?: string;
  mediaType?: string;
}

/** The URLs with which the feed is played, recorded and stopped. */
interface FeedAddresses {
  url: string;
  record_url?: string;
  stop_url?: string;
}

const CONFIRM_ATTEMPTS = 20;
const CONFIRM_PAUSE = 500;
/**
 * The number of failed checks, one every 0.5 seconds, after which an open feed counts as closed. Video players also
 * give up after 15 seconds.
 */
const REACH_ATTEMPTS = 30;

export type VideoFeed = ReturnType<typeof videoFeed>;

/** Opens, records and closes the feed of a camera or recorded video. */
export function videoFeed(source: FeedSource) {
  const attributes = source.attributes as SourceAttributes;
  let feed: FeedAddresses | undefined;
  let isWantedOpen = false;
  let mustConfirm = false;
  /** Changes whenever the feed is opened or closed, so that late replies can be ignored. */
  let visit = 0;

  const isHD = () => attributes.quality === "hd";

  const getMediaType = (isLive = false): string => {
    if (attributes.mediaType) return attributes.mediaType;
    if (!isHD()) return mediaTypes.pictures;
    return isLive ? mediaTypes.stream : mediaTypes.clip;
  };

  const below = (path: string) => Url.withAdditionalPath(source.url() ?? "", path);

  async function requestFeed(): Promise<FeedAddresses> {
    const [link] = listLinks(attributes, "video_url");
    const path = getVideoKind(getMediaType()) === "pictures" ? "jpeg_url" : "hd_url";
    const request = link
      ? { url: link.href, method: link.method || "POST" }
      : { url: below(path), method: "GET" };
    const reply = await http.send<FeedAddresses & { result?: FeedAddresses }>(request);
    const opened = reply?.result ?? reply;
    if (typeof opened?.url !== "string" || !opened.url)
      throw new Error("The server opened a feed without an address");
    return opened;
  }

  async function openFeed(): Promise<void> {
    visit += 1;
    const current = visit;
    isWantedOpen = true;
    try {
      const opened = await requestFeed();
      if (current !== visit) {
        if (!isWantedOpen) stop(opened).catch(() => {});
        return;
      }
      feed = opened;
      if (mustConfirm) await confirm(feed.url, () => current === visit);
      if (current === visit) source.trigger("feed:open", opened.url);
    } catch (failure) {
      if (current === visit && !isAborted(failure)) source.trigger("feed:error", getTexts(texts).openFailure);
    }
  }

  /**
   * Checks whether the feed's URL is still valid, and resolves with true if so. Opens a new feed if the service has
   * closed the current one because nobody was watching.
   */
  async function keepFeedOpen(): Promise<boolean> {
    const current = visit;
    for (let attempt = 1; feed && current === visit; attempt++) {
      try {
        await send({ url: feed.url, quiet: true, timeout: 5000 });
        break;
      } catch (failure) {
        const { status, statusText } = failure as RequestHandle;
        if (current !== visit || statusText === "abort" || statusText === "timeout") break;
        if (status >= 400) {
          // Closes the old feed, since the camera may still be sending.
          stop(feed).catch(() => {});
          openFeed();
          return false;
        }
        if (attempt === REACH_ATTEMPTS) {
          source.trigger("feed:close");
          return false;
        }
        // Waits before the next attempt, since a phone that was just unlocked may still be reconnecting.
        await sleep(CONFIRM_PAUSE);
      }
    }
    return current === visit;
  }

  async function startRecording(): Promise<void> {
    if (!feed) return;
    try {
      if (isHD()) await send({ url: feed.record_url || below("start_recording"), method: "POST" });
      source.trigger("feed:record");
    } catch (failure) {
      if (!isAborted(failure)) source.trigger("feed:record:error", getTexts(texts).recordFailure);
    }
  }

  async function closeFeed(): Promise<void> {
    visit += 1;
    const current = visit;
    isWantedOpen = false;
    const closing = feed;
    feed = undefined;
    if (!closing) return;
    try {
      await stop(closing);
      if (current === visit) source.trigger("feed:close");
    } catch (failure) {
      if (current === visit && !isAborted(failure))
        source.trigger("feed:close:error", getTexts(texts).closeFailure);
    }
  }

  return {
    isHD,
    getMediaType,
    /** Sets whether to raise the event "feed:open" only when the feed's URL answers. */
    enableWaitingForValidFeed(isEnabled: boolean) {
      mustConfirm = isEnabled;
    },
    openFeed,
    keepFeedOpen,
    startRecording,
    closeFeed,
  };
}

/** Waits until the feed's URL answers. Rejects after 20 failed attempts. */
async function confirm(url: string, isWanted: () => boolean): Promise<void> {
  for (let attempt = 1; isWanted(); attempt++) {
    try {
      await send({ url });
      return;
    } catch (failure) {
      const { statusText } = failure as RequestHandle;
      if (statusText === "abort" || statusText === "timeout") throw failure;
      await sleep(CONFIRM_PAUSE);
      if (attempt === CONFIRM_ATTEMPTS) throw failure;
    }
  }
}

/** Stops the feed. Failures aren't shown, since the user is no longer watching. */
function stop({ url, stop_url }: FeedAddresses): Promise<unknown> {
  const request = stop_url ? { url: stop_url, method: "POST" } : { url: url.replace("jpeg", "Stop") };
  return send({ ...request, quiet: true });
}

/** Sends a request whose reply isn't JSON, but a playlist, a picture or empty. */
function send(options: RequestOptions): Promise<unknown> {
  return http.send({ ...options, dataType: "text" });
}

function isAborted(failure: unknown): boolean {
  return (failure as RequestHandle).statusText === "abort";
}
