import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";
import { HTMLVideo } from "./HTMLVideo";
import { JPEGVideo } from "./JPEGVideo";
import { getVideoKind } from "./mediaTypes";
import { PanZoom } from "./PanZoom";
import { PolyfillHLSVideo } from "./PolyfillHLSVideo";
import type { PlayerProps } from "./player";

export type { Player } from "./player";
export { VideoControls } from "./VideoControls";

interface VideoProps extends PlayerProps {
  mediaType: string;
  /** Lets the user zoom the picture with two fingers. */
  panZoomEnabled?: boolean;
  /** Uses the parent's width and the picture's height. By default the video fills its parent. */
  fullWidth?: boolean;
  /** Shown over the picture without being zoomed. Taps pass through, except on elements with `pointer-events`. */
  children?: ReactNode;
}

/** Shows a video of any kind. The parent controls it through its `ref`. */
export function Video({ mediaType, panZoomEnabled, fullWidth, children, ...player }: VideoProps) {
  const Player = choosePlayer(mediaType);
  const picture = <Player {...player} />;
  return (
    <div
      data-component-name="Video"
      style={{ ...styles.container, [fullWidth ? "width" : "height"]: "100%" }}
    >
      {panZoomEnabled ? <PanZoom>{picture}</PanZoom> : picture}
      <div style={styles.overlay}>{children}</div>
    </div>
  );
}

function choosePlayer(mediaType: string) {
  const kind = getVideoKind(mediaType);
  if (kind === "pictures") return JPEGVideo;
  // Apple's web views play HLS streams by themselves. The others need a library for them.
  if (kind === "stream" && !navigator.vendor?.includes("Apple")) return PolyfillHLSVideo;
  return HTMLVideo;
}

const styles = prefixStyles({
  container: { position: "relative" },
  overlay: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%", pointerEvents: "none" },
});
