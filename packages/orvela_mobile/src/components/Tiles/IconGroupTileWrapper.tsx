import { isThermostat, truncateAndCombineIcons } from "orvela_mobile/components/IconGroup";
import type { IconRecord } from "orvela_mobile/parseIconsFromServer";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

interface IconGroupTileWrapperProps {
  /** The icons of the group inside, and whether it combines them. */
  values: readonly IconRecord[];
  unique: boolean;
  children: ReactNode;
}

/** The icon box of a tile. As high with any number of icons, and so narrow that four stand two by two. */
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
