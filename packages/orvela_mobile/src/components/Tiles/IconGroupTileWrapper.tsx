import { isThermostat, truncateAndCombineIcons } from "orvela_mobile/components/IconGroup";
import type { IconRecord } from "orvela_mobile/parseIconsFromServer";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface IconGroupTileWrapperProps {
  /** The icons of the tile. `values` and `unique` must be the same as those of the `IconGroup` in `children`. */
  values: readonly IconRecord[];
  unique: boolean;
  children: ReactNode;
}

/** The container of a tile's icons. Its width is chosen so that four icons form two rows. */
export function IconGroupTileWrapper({ values, unique, children }: IconGroupTileWrapperProps) {
  const icons = truncateAndCombineIcons(values, unique);
  const width = (icons.length === 4 ? 5.5 : 6.5) + (icons.some(isThermostat) ? 1 : 0);
  return <div style={{ ...styles.box, maxWidth: `${width}em` }}>{children}</div>;
}

const styles = prefixStyles({
  box: {
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
    height: "3.5em",
    margin: "0 auto",
  },
});
