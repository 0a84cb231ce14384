import { useColors } from "ov-components/ColorsProvider";
import { GlobalStyleSheet } from "ov-components/GlobalStyleSheet";
import { LinearProgress as texts } from "ov-components/Locales/sections/ov_components/LinearProgress";
import { useTexts } from "ov-components/Locales/useTexts";
import { prefixStyles } from "ov-components/utils/prefixStyles";

const ID = "ov-components_LinearProgress";

GlobalStyleSheet.preload(
  ID,
  `@keyframes ${ID}-slide {
    0% { transform: translateX(-40%) scaleX(0.4); }
    60% { transform: translateX(60%) scaleX(0.7); }
    100% { transform: translateX(100%) scaleX(0.2); }
  }`,
);

interface LinearProgressProps {
  /** Shows continuous motion instead of a value. */
  indeterminate?: boolean;
  min?: number;
  max?: number;
  value?: number;
}

/** A progress bar, 4 px high and as wide as its container. */
export function LinearProgress({ indeterminate, min = 0, max = 100, value = 0 }: LinearProgressProps) {
  const colors = useColors();
  const { loading, progress } = useTexts(texts);
  const share = max > min ? Math.min(1, Math.max(0, (value - min) / (max - min))) : 0;
  const valueAttributes = indeterminate
    ? { "aria-label": loading }
    : { "aria-label": progress, "aria-valuemin": min, "aria-valuemax": max, "aria-valuenow": value };

  return (
    <div data-component-name="LinearProgress">
      <div role="progressbar" {...valueAttributes} style={styles.bar}>
        <div style={{ ...styles.layer, backgroundColor: colors.PRIMARY, opacity: 0.3 }} />
        <div
          style={{
            ...styles.layer,
            ...(indeterminate ? styles.sliding : { transform: `scaleX(${share})` }),
            backgroundColor: colors.PRIMARY,
          }}
        />
      </div>
    </div>
  );
}

const styles = prefixStyles({
  bar: { position: "relative", width: "100%", height: 4, overflow: "hidden" },
  layer: {
    position: "absolute",
    top: 0,
    left: 0,
    width: "100%",
    height: "100%",
    transformOrigin: "left",
    transition: "transform 200ms",
  },
  sliding: { animation: `${ID}-slide 1.6s ease-in-out infinite` },
});
