import { prefixStyles } from "ov-components/utils/prefixStyles";

/** Makes a positioned control larger for fingers than for eyes; `beside` is a CSS `inset`, so negative. */
export function TouchArea({ beside }: { beside: string }) {
  return <span style={{ ...styles.area, inset: beside }} />;
}

const styles = prefixStyles({ area: { position: "absolute" } });
