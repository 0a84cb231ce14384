import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useLatest } from "ov-components/utils/useLatest";
import { useEffect, useRef } from "react";
import { type Connect, playElement } from "./playElement";
import { type PlayerProps, type PlayerReports, usePlayer } from "./player";

interface HTMLVideoProps extends PlayerProps {
  /** Loads the video into the element. By default, `source` becomes the element's `src`. */
  connect?: Connect;
}

/**
 * Plays videos that the web view supports by itself. Later changes of `source` have no effect: mount a new player for
 * another video.
 */
export function HTMLVideo(props: HTMLVideoProps) {
  const { source, crossOrigin, useCanvasInsteadOfVideo = false, connect = connectByAddress, ref } = props;
  const element = useRef<HTMLVideoElement>(null);
  const canvas = useRef<HTMLCanvasElement>(null);
  const latestReports = useLatest<PlayerReports>(props);

  usePlayer(ref, () =>
    playElement(element.current as HTMLVideoElement, {
      source,
      connect,
      getReports: () => latestReports.current,
    }),
  );
  useEffect(() => {
    if (element.current && canvas.current) return mirror(element.current, canvas.current);
  }, []);

  return (
    <>
      {/* biome-ignore lint/a11y/useMediaCaption: nobody writes captions for a camera */}
      <video
        ref={element}
        crossOrigin={crossOrigin}
        playsInline
        webkit-playsinline=""
        style={useCanvasInsteadOfVideo ? styles.hidden : styles.picture}
      />
      {useCanvasInsteadOfVideo && <canvas ref={canvas} style={styles.copy} />}
    </>
  );
}

const connectByAddress: Connect = (element, source) => {
  if (source) element.src = source;
  return {};
};

/** Copies each frame to the canvas in the screen's full resolution. */
function mirror(element: HTMLVideoElement, canvas: HTMLCanvasElement) {
  let frame = requestAnimationFrame(copy);

  function copy() {
    const { offsetWidth: width, offsetHeight: height, videoWidth, videoHeight } = element;
    Object.assign(canvas, { width: width * devicePixelRatio, height: height * devicePixelRatio });
    Object.assign(canvas.style, { width: `${width}px`, height: `${height}px` });
    // Fits the whole picture into the canvas without stretching it, as a video element does.
    const scale = Math.min(canvas.width / videoWidth, canvas.height / videoHeight);
    const [w, h] = [videoWidth * scale, videoHeight * scale];
    canvas.getContext("2d")?.drawImage(element, (canvas.width - w) / 2, (canvas.height - h) / 2, w, h);
    frame = requestAnimationFrame(copy);
  }
  return () => cancelAnimationFrame(frame);
}

const styles = prefixStyles({
  picture: { display: "block", width: "100%", height: "100%" },
  // Invisible, but still part of the layout, since the canvas takes its size from this element.
  hidden: {
    display: "block",
    width: "100%",
    height: "100%",
    opacity: 0,
    position: "relative",
    left: -9999999,
  },
  copy: { position: "absolute", top: 0, left: 0 },
});
