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

export type FeedModel = DeviceWith<typeof Camera> | RecordedVideo;

/**
 * In milliseconds. If the app was in the background for longer, the feed is loaded again, since the player may show
 * an old picture.
 */
const LONGEST_GLANCE_AWAY = 6000;

/**
 * The state of the feed. "reopening" begins when the user returns to the app, or when the feed ends while the app is
 * in the background. It lasts until the next picture appears.
 */
type Phase = "opening" | "open" | "reopening" | "over";

interface VideoFeedPlayerManagerProps {
  model: FeedModel;
  /** Called when the feed has ended. The user has already been told why. */
  onRequestClose?: () => void;
  children: (feed: Feed) => ReactNode;
}

export interface Feed {
  /** The URL of the video. Undefined while the feed is being opened, and after it has ended. */
  source?: string;
  title: string;
  mediaType: string;
  isStream: boolean;
  isLive: boolean;
  isHD: boolean;
  aspectRatio?: number;
  isRecording: boolean;
  /** True until the first picture appears. True again while the feed is being reopened. */
  isLoading: boolean;
  isOver: boolean;
  /** Functions that turn the camera. Undefined if the camera can't be turned. */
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

/** Opens the feed of a camera or recorded video on mount and closes the feed on unmount. Renders only its children. */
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

  /** Ends the feed. Further calls do nothing, since several events can report the same end. */
  function close(message?: string) {
    if (phase === "over") return;
    setPhase("over");
    setSource(undefined);
    if (message) Dispatch("SHOW_TOAST", message);
    // Tells the camera to stop sending pictures. Unmounting isn't enough, since a page with several cameras keeps
    // this component mounted.
    if (isStream) model.closeFeed();
    onRequestClose?.();
  }
  const closeByService = useEffectEvent(close);

  useReturn(async (absence) => {
    const isOutdated = absence > LONGEST_GLANCE_AWAY || phase === "reopening";
    if (!isStream || !source || !isOutdated) return;
    setPhase("reopening");
    // Removes the player until it is known whether the video's URL still works. With an expired URL, the player would
    // report an error and the page would close.
    setSource(undefined);
    if (await model.keepFeedOpen()) setSource(source);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: opens the feed only once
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
        // Adds `record` to the URL of the pictures, so that each request for a picture tells the camera to record it.
        else setSource((url) => url && Url.withAdditionalParams(url, { record: "true" }));
        setRecording(true);
      },
    });
    Dispatch("VIDEO_PLAYER_VISIBLE");
    for (const [event, listener] of listeners) model.on(event, listener);
    // For a live HD camera, waits until the stream has started. The camera already sends the stream's URL before
    // that.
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
    // Hides the spinner, which would cover the play button.
    onBlocked: () => setPhase("open"),
    onEnded(ending) {
      debug("debugEnded");
      // Opens the feed again when the user returns, if it has ended because the phone disconnected the app in the
      // background.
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

/** Shows a debugging message about the video in a toast, if a support code has turned such messages on. */
function debug(name: Extract<keyof typeof texts, `debug${string}`>) {
  if (!LocalSettings.getDebugVideo()) return;
  const { debug, [name]: text } = getTexts(texts);
  Dispatch("SHOW_TOAST", template(debug, { text }));
}
