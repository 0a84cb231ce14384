import type { Options } from "highcharts";
import { Chart as texts } from "ov-components/Locales/sections/ov_components/Chart";
import { useTexts } from "ov-components/Locales/useTexts";
import { Spinner } from "ov-components/Spinner";
import { Theme } from "ov-components/Theme";
import { prefixStyles, type StylesObject } from "ov-components/utils/prefixStyles";
import { useElementSize } from "ov-components/utils/useElementSize";
import { useIsPast } from "ov-components/utils/useIsPast";
import { lazy, Suspense } from "react";

/** The charting library is larger than all pages together, and few people ever open a chart. */
const ChartDrawing = lazy(async () => {
  const { ChartDrawing } = await import("./ChartDrawing");
  return { default: ChartDrawing };
});

interface ChartProps {
  /** As the server sends it; another object is another chart. */
  config: Options;
  containerStyle?: StylesObject;
  /** The legend answers fingers only, not the mouse. */
  shouldUseTapForLegend?: boolean;
}

/** Draws a chart that the server describes into the space that it gets. */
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

/** Without a line the code comes once that is back; after an update of the service it may be gone. */
function MissingChart() {
  const { networkError } = useTexts(texts);
  // Most waits are over at once.
  const isSlow = useIsPast(200);
  const isTimedOut = useIsPast(30_000);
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
