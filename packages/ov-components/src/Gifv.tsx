import { useMergedRefs } from "ov-components/utils/useMergedRefs";
import { type ComponentPropsWithoutRef, type Ref, useEffect, useLayoutEffect, useRef, useState } from "react";

const MOST_RETRIES = 5;

interface GifvProps extends Omit<ComponentPropsWithoutRef<"video">, "src"> {
  /** Read once: another clip needs another `Gifv`. */
  src: string;
  playing?: boolean;
  innerRef?: Ref<HTMLVideoElement>;
}

/** A silent video that starts by itself and loops, like an animated picture. */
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
      // Refused when the clip is paused again before it could start.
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

/** The source comes after all attributes, since web views decide by them how they play it. */
function load(element: HTMLVideoElement, source: string) {
  let retries = 0;

  function handleError() {
    // The errors behind it won't pass: the web view can't play the clip.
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
    // Web views stop decoding once too many clips are held.
    element.src = "";
  };
}
