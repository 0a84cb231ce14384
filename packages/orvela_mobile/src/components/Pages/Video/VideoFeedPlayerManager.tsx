import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store } from "orvela_mobile/flux_like/store";
import { Device } from "orvela_mobile/models/device";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import { type Camera, PanTilt } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import type { RecordedVideo } from "orvela_mobile/models/recorded_video";
import { Url } from "orvela_mobile/url";
import { getTexts } from "ov-components/Locales/getTexts";
import { video_feed } from "ov-components/Locales/sections/orvela_mobile/models/video_feed";
import { VideoFeed as texts } from "ov-components/Locales/sections/orvela_mobile/pages/VideoFeed";
import { template } from "ov-components/Locales/template";
import { useInFlightGuard } from "ov-components/utils/useInFlightGuard";
import { getVideoKind } from "ov-components/Video/mediaTypes";
import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { useReturn } from "./useReturn";
import type { Ending } from "./VideoPlayerManager";

/** A camera, or a video that one has recorded. */
export type FeedModel = DeviceWith<typeof Camera> | RecordedVideo;

/** In milliseconds. Who was away for longer must not take for live what the player still holds. */
const LONGEST_GLANCE_AWAY = 6000;

/** "reopening" is the time from a return, or from an end that nobody saw, until there is a picture again. */
type Phase = "opening" | "open" | "reopening" | "over";

interface VideoFeedPlayerManagerProps {
  model: FeedModel;
  /** The feed is over, and the user has been told why. */
  onRequestClose?: () => void;
  children: (feed: Feed) => ReactNode;
}

export interface Feed {
  /** Nothing until the server has opened the feed, and after its end. */
  source?: string;
  title: string;
  mediaType: string;
  isStream: boolean;
  isLive: boolean;
  isHD: boolean;
  aspectRatio?: number;
  isRecording: boolean;
  /** Until the first picture, also that of a new player. */
  isLoading: boolean;
  isOver: boolean;
  /** Of a camera that can be turned. */
  turning?: Turning;
  onFirstFrameShown: () => void;
  onBlocked: () => void;
  onEnded: (ending: Ending) => void;
  onRecord: () => void;
}

export interface Turning {
  panLeft: () => unknown;
  panRight: () => unknown;
  tiltUp: () => unknown;
  tiltDown: () => unknown;
}

/** Opens a feed when it is mounted and closes it when it goes, once each. Draws nothing itself. */
export function VideoFeedPlayerManager({ model, onRequestClose, children }: VideoFeedPlayerManagerProps) {
  const [phase, setPhase] = useState<Phase>("opening");
  const [source, setSource] = useState<string>();
  const [isRecording, setRecording] = useState(false);
  const startOnce = useInFlightGuard();

  const isLive = model instanceof Device;
  const isHD = model.isHD();
  const mediaType = model.getMediaType(isLive);
  const isStream = getVideoKind(mediaType) !== "clip";
  const { name, aspectRatio } = model.attributes as { name?: string; aspectRatio?: number };
  const { openFailure } = getTexts(video_feed);
  const { video, recordedVideo, streamEnded, clipFailed } = getTexts(texts);

  /** A feed ends once, however many signs of it there are. */
  function close(message?: string) {
    if (phase === "over") return;
    setPhase("over");
    setSource(undefined);
    if (message) Dispatch("SHOW_TOAST", message);
    // Among several cameras the page stays open, and this one would go on sending.
    if (isStream) model.closeFeed();
    onRequestClose?.();
  }
  const closeByService = useEffectEvent(close);

  useReturn(async (absence) => {
    const isOutdated = absence > LONGEST_GLANCE_AWAY || phase === "reopening";
    if (!isStream || !source || !isOutdated) return;
    setPhase("reopening");
    // A player that finds nothing at the old address would end the visit.
    setSource(undefined);
    if (await model.keepFeedOpen()) setSource(source);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: one feed for each visit, whatever is redrawn
  useEffect(() => {
    const listeners = Object.entries({
      "feed:open"(url: string) {
        debug("debugOpened");
        setSource(url);
        setRecording(false);
      },
      "feed:close"() {
        debug("debugClosed");
        closeByService(streamEnded);
      },
      "feed:close:error"() {
        debug("debugCloseFailed");
        closeByService(streamEnded);
      },
      "feed:error"(message: string) {
        debug("debugFailed");
        closeByService(message);
      },
      "feed:record"() {
        if (isHD) debug("debugRecording");
        // Each request for a picture tells the camera to keep it.
        else setSource((url) => url && Url.withAdditionalParams(url, { record: "true" }));
        setRecording(true);
      },
    });
    Dispatch("VIDEO_PLAYER_VISIBLE");
    for (const [event, listener] of listeners) model.on(event, listener);
    // An HD camera names its address before there is something to play.
    model.enableWaitingForValidFeed(isHD && isLive);
    model.openFeed();

    return () => {
      for (const [event, listener] of listeners) model.off(event, listener);
      if (isStream) model.closeFeed();
      Dispatch("VIDEO_PLAYER_NOT_VISIBLE");
    };
  }, []);

  const feed: Feed = {
    source,
    title: name || (isLive ? video : recordedVideo),
    mediaType,
    isStream,
    isLive,
    isHD,
    aspectRatio,
    isRecording,
    isLoading: phase === "opening" || phase === "reopening",
    isOver: phase === "over",
    turning: isLive && model.hasFeature(PanTilt) ? model : undefined,
    onFirstFrameShown() {
      debug("debugFirstFrame");
      setPhase("open");
    },
    // The play button has to be within reach.
    onBlocked: () => setPhase("open"),
    onEnded(ending) {
      debug("debugEnded");
      // Phones take the line from what is out of sight: whether the camera is lost shows when the user is back.
      if (isStream && Store.isAppPaused) setPhase("reopening");
      else if (phase === "opening") close(openFailure);
      else if (isStream) close(ending === "stopped" ? undefined : streamEnded);
      else if (ending === "failed") Dispatch("SHOW_TOAST", clipFailed);
    },
    onRecord() {
      if (isRecording) return;
      debug("debugRecord");
      startOnce(() => model.startRecording());
    },
  };
  return children(feed);
}

/** Tells each step of a feed, once a support code has asked for it. */
function debug(name: Extract<keyof typeof texts, `debug${string}`>) {
  if (!LocalSettings.getDebugVideo()) return;
  const { debug, [name]: text } = getTexts(texts);
  Dispatch("SHOW_TOAST", template(debug, { text }));
}
