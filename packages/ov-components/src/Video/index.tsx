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
  /** Lets two fingers enlarge the picture. */
  panZoomEnabled?: boolean;
  /** Takes the width of its parent, and the height of the picture. Else it fills its parent. */
  fullWidth?: boolean;
  /** Lies over the picture, is never enlarged with it, and lets taps through where it doesn't ask for them. */
  children?: ReactNode;
}

/** The one component for videos: its owner plays, pauses and stops it by the reference. */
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
  // Apple's web views play streams by themselves.
  if (kind === "stream" && !navigator.vendor?.includes("Apple")) return PolyfillHLSVideo;
  return HTMLVideo;
}

const styles = prefixStyles({
  container: { position: "relative" },
  overlay: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%", pointerEvents: "none" },
});
