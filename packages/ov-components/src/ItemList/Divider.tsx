import { useColors } from "ov-components/ColorsProvider";
import type { StylesObject } from "ov-components/utils/prefixStyles";

/** The thin line between rows. */
export function Divider({ style }: { style?: StylesObject }) {
  const colors = useColors();

  return (
    <hr aria-hidden style={{ margin: 0, height: 1, border: 0, backgroundColor: colors.DIVIDER, ...style }} />
  );
}
