import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useLatest } from "ov-components/utils/useLatest";
import { useEffect, useRef } from "react";
import { type Connect, playElement } from "./playElement";
import { type PlayerProps, type PlayerReports, usePlayer } from "./player";

interface HTMLVideoProps extends PlayerProps {
  /** How the element gets its media. Not given: by their address. */
  connect?: Connect;
}

/** Plays what the web view knows how to play. The source is read once: another one needs another player. */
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

/** Copies the picture for as long as it is shown, in the full sharpness of the screen. */
function mirror(element: HTMLVideoElement, canvas: HTMLCanvasElement) {
  let frame = requestAnimationFrame(copy);

  function copy() {
    const { offsetWidth: width, offsetHeight: height, videoWidth, videoHeight } = element;
    Object.assign(canvas, { width: width * devicePixelRatio, height: height * devicePixelRatio });
    Object.assign(canvas.style, { width: `${width}px`, height: `${height}px` });
    // As the element itself does: all of the picture, in its own shape.
    const scale = Math.min(canvas.width / videoWidth, canvas.height / videoHeight);
    const [w, h] = [videoWidth * scale, videoHeight * scale];
    canvas.getContext("2d")?.drawImage(element, (canvas.width - w) / 2, (canvas.height - h) / 2, w, h);
    frame = requestAnimationFrame(copy);
  }
  return () => cancelAnimationFrame(frame);
}

const styles = prefixStyles({
  picture: { display: "block", width: "100%", height: "100%" },
  // Laid out as ever, since the copy takes its size from it.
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
