import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";

/** Makes a positioned control larger for fingers than for eyes; `beside` is a CSS margin, so negative. */
export function TouchArea({ beside }: { beside: string }) {
  return <span style={{ ...styles.area, margin: beside }} />;
}

const styles = prefixStyles({ area: Theme.Styles.cover });
