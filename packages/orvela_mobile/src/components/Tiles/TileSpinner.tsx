import { Spinner } from "ov-components/Spinner";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** Covers a tile while its control is working. */
export function TileSpinner() {
  return (
    <div data-component-name="TileSpinner" style={styles.layer}>
      <Spinner />
    </div>
  );
}

const styles = prefixStyles({
  layer: {
    position: "absolute",
    top: 0,
    left: 0,
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
    width: "100%",
    height: "100%",
    backgroundColor: "rgba(255, 255, 255, 0.75)",
    cursor: "default",
    zIndex: Theme.zIndexLayers.MODAL + 1,
  },
});
