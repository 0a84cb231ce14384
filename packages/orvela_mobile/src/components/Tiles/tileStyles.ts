import { GlobalStyleSheet } from "ov-components/GlobalStyleSheet";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

// Gives tiles a high contrast, so that they can be read at arm's length. Alerts are red, and running devices have a
// coloured background, so that they stand out among hundreds of tiles.
GlobalStyleSheet.preload(
  "orvela_mobile_tile",
  `.tile-contents > button { color: #5b5b5b; }
  .tile-title { color: #333; }
  .tile-status.emergency, .tile-status.alert { color: #e2231a; }
  .tile-status.insecure, .tile-status.disconnected { color: #e2231a; }
  .tile-status.heating, .tile-status.cooling {
    width: fit-content;
    margin: 0.2em auto 0;
    padding: 0.1em 0.8em;
    border-radius: 1em;
    color: #fff;
  }
  .tile-status.heating { background-color: #e2231a; }
  .tile-status.cooling { background-color: #1478ab; }`,
);

/** The styles that all kinds of tiles share. */
export const tileStyles = prefixStyles({
  contents: {
    position: "absolute",
    top: "0.125em",
    right: "0.125em",
    bottom: "0.125em",
    left: "0.125em",
    overflow: "hidden",
    textAlign: "center",
    color: "#808080",
    backgroundColor: "#fff",
    border: "1px solid #d0d0d0",
    borderRadius: 2,
    // Keeps the tile's spinner, which has a high `z-index`, below overlays of the page.
    isolation: "isolate",
  },
  icon: { fontSize: "2.5em" },
  title: { ...Theme.Styles.textEllipsis, fontSize: "0.85em", padding: "0 0.25em" },
  status: {
    ...Theme.Styles.textEllipsis,
    fontSize: "0.65em",
    textTransform: "uppercase",
  },
});

/** The props of all kinds of tiles. */
export interface TileProps<M> {
  model: M;
  tileStyles: typeof tileStyles;
}
