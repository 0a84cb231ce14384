import { useMergedRefs } from "ov-components/utils/useMergedRefs";
import { type ComponentPropsWithoutRef, type Ref, useEffect, useLayoutEffect, useRef, useState } from "react";

const MOST_RETRIES = 5;

interface GifvProps extends Omit<ComponentPropsWithoutRef<"video">, "src"> {
  /** The URL of the video. Changes are ignored: for another video, mount another `Gifv`. */
  src: string;
  playing?: boolean;
  innerRef?: Ref<HTMLVideoElement>;
}

/** A silent video that plays by itself in a loop, like an animated GIF. */
export function Gifv({ src, playing = true, innerRef, ...attributes }: GifvProps) {
  const video = useRef<HTMLVideoElement>(null);
  const ref = useMergedRefs(video, innerRef);
  const [source] = useState(src);

  useLayoutEffect(() => {
    if (video.current) return load(video.current, source);
  }, [source]);

  useEffect(() => {
    const element = video.current;
    if (!element) return;
    if (playing) {
      // Ignores the error that occurs if the clip is paused before it has started.
      element.play().catch(() => {});
    } else {
      element.pause();
      element.currentTime = 0;
    }
  }, [playing]);

  return (
    <video
      data-component-name="Gifv"
      {...attributes}
      ref={ref}
      autoPlay={playing}
      loop
      muted
      playsInline
      webkit-playsinline=""
    />
  );
}

/**
 * Starts to load the video. Called after all attributes were set, since some attributes affect how web views load a
 * video.
 */
function load(element: HTMLVideoElement, source: string) {
  let retries = 0;

  function handleError() {
    // Retries only if loading or decoding has failed. After any other error the web view can't play the clip at all.
    const canPass = element.error && element.error.code <= MediaError.MEDIA_ERR_DECODE;
    if (!canPass || retries === MOST_RETRIES) return;
    retries++;
    element.load();
  }

  element.defaultMuted = true;
  element.src = source;
  element.addEventListener("error", handleError);
  return () => {
    element.removeEventListener("error", handleError);
    // Frees the video decoder, since web views can only hold a limited number of clips.
    element.src = "";
  };
}
