import type { Options } from "highcharts";
import { Chart as texts } from "ov-components/Locales/sections/ov_components/Chart";
import { useTexts } from "ov-components/Locales/useTexts";
import { Spinner } from "ov-components/Spinner";
import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { useElementSize } from "ov-components/utils/useElementSize";
import { useHasElapsed } from "ov-components/utils/useHasElapsed";
import { lazy, Suspense } from "react";

/** Loaded on demand, since the chart library is very large and few people open a chart. */
const ChartDrawing = lazy(async () => {
  const { ChartDrawing } = await import("./ChartDrawing");
  return { default: ChartDrawing };
});

interface ChartProps {
  /** The configuration from the server. A new object creates a new chart. */
  config: Options;
  containerStyle?: StylesObject;
  /** Whether the legend reacts only to touches and ignores the mouse. */
  shouldUseTapForLegend?: boolean;
}

/** Draws a chart that the server has configured, in the size of its container. */
export function Chart({ config, containerStyle, shouldUseTapForLegend }: ChartProps) {
  const [measureRef, size] = useElementSize();
  return (
    <div
      ref={measureRef}
      data-component-name="Chart"
      data-chart-title={config.title?.text ?? ""}
      style={{ position: "relative", height: "100%", minHeight: 400, ...containerStyle }}
    >
      <Suspense fallback={<MissingChart />}>
        {size && <ChartDrawing config={config} size={size} shouldUseTapForLegend={shouldUseTapForLegend} />}
      </Suspense>
    </div>
  );
}

/**
 * Shown until the chart's code has loaded. This takes long if the phone is offline, and never ends if an update of
 * the app has removed the code from the server.
 */
function MissingChart() {
  const { networkError } = useTexts(texts);
  // Shows the spinner only after a moment, since the code usually loads at once.
  const isSlow = useHasElapsed(200);
  const isTimedOut = useHasElapsed(30_000);
  const notice = isTimedOut ? networkError : isSlow && <Spinner diameter={96} />;
  return <div style={styles.center}>{notice}</div>;
}

const styles = prefixStyles({
  center: {
    ...Theme.Styles.cover,
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
  },
});
