import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useLatest } from "ov-components/utils/useLatest";
import { useRef } from "react";
import { type PlayerProps, usePlayer } from "./player";
import { pollPictures } from "./pollPictures";

/** Shows a camera that sends single pictures. A change of `source` applies to the next picture. */
export function JPEGVideo(props: PlayerProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const latestProps = useLatest(props);
  usePlayer(props.ref, () => pollPictures(canvas.current as HTMLCanvasElement, () => latestProps.current));
  return <canvas ref={canvas} style={styles.picture} />;
}

const styles = prefixStyles({
  // Keeps the proportions of the pictures, which may differ from those in the camera's record.
  picture: { display: "block", width: "100%", height: "100%", objectFit: "contain" },
});
