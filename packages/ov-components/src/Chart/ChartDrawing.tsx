import Highcharts from "highcharts";
import { Theme } from "ov-components/Theme";
import "highcharts/modules/accessibility";
import type { TextsIn } from "ov-components/Locales/getTexts";
import { Chart as texts } from "ov-components/Locales/sections/ov_components/Chart";
import { useTexts } from "ov-components/Locales/useTexts";
import { isMouseEcho } from "ov-components/utils/mouseEcho";
import { openLinksOutside } from "ov-components/utils/openLinksOutside";
import type { ElementSize } from "ov-components/utils/useElementSize";
import { useLayoutEffect, useRef } from "react";

interface ChartDrawingProps {
  config: Highcharts.Options;
  size: ElementSize;
  shouldUseTapForLegend?: boolean;
}

/**
 * Draws the chart. A new configuration, or turning the phone, creates a new chart. Otherwise the chart is only
 * resized.
 */
export function ChartDrawing({ config, size, shouldUseTapForLegend = false }: ChartDrawingProps) {
  const { width, height } = size;
  const isPortrait = width < height;
  const words = useTexts(texts);
  const element = useRef<HTMLDivElement>(null);
  const chart = useRef<Highcharts.Chart>(null);

  useLayoutEffect(() => {
    const options = Highcharts.merge(
      describeToScreenReaders(words),
      addFrameSettings(config, isPortrait, shouldUseTapForLegend),
    );
    const drawn = new Highcharts.Chart(element.current as HTMLDivElement, options);
    chart.current = drawn;
    return () => drawn.destroy();
  }, [config, isPortrait, shouldUseTapForLegend, words]);

  useLayoutEffect(() => {
    const { chartWidth, chartHeight } = chart.current as Highcharts.Chart;
    if (chartWidth !== width || chartHeight !== height) chart.current?.setSize(width, height, false);
  }, [width, height]);

  return <div ref={element} style={Theme.Styles.cover} />;
}

/** Returns a copy of the server's configuration with the app's settings. The chart library modifies this copy. */
function addFrameSettings(
  config: Highcharts.Options,
  isPortrait: boolean,
  shouldUseTapForLegend: boolean,
): Highcharts.Options {
  const legendPlace: Highcharts.LegendOptions = isPortrait
    ? { align: "center", verticalAlign: "bottom", itemStyle: { fontSize: "1em" } }
    : { align: "right", verticalAlign: "middle", itemStyle: { fontSize: "1.4em" } };

  return Highcharts.merge({ chart: { style: { fontFamily: "inherit" } } }, config, {
    chart: {
      reflow: false,
      events: {
        // Makes links in the chart's texts open outside the app.
        render() {
          openLinksOutside(this.container);
        },
      },
    },
    credits: { enabled: false },
    title: { text: config.title?.text ?? "" },
    plotOptions: { line: { animation: false } },
    legend: {
      ...(config.legend && legendPlace),
      events: {
        // Decides whether a click on the legend hides or shows a data series. With `shouldUseTapForLegend`, only the
        // clicks count that browsers send after a touch.
        itemClick: ({ browserEvent }) => !shouldUseTapForLegend || isMouseEcho(browserEvent),
      },
    },
  } satisfies Highcharts.Options);
}

/**
 * Describes the chart to screen readers by names and values. The chart library's own descriptions are in English
 * only.
 */
function describeToScreenReaders({ chart, legend, noValue }: TextsIn<typeof texts>): Highcharts.Options {
  return {
    accessibility: {
      screenReaderSection: { beforeChartFormat: "<div>{chartSubtitle}</div>", afterChartFormat: "" },
      series: { descriptionFormat: "{series.name}" },
    },
    lang: {
      accessibility: {
        defaultChartTitle: chart,
        chartContainerLabel: "{title}",
        svgContainerLabel: chart,
        legend: { legendLabel: legend, legendLabelNoTitle: legend, legendItem: "{itemName}" },
        screenReaderSection: { endOfChartMarker: "" },
        series: { nullPointValue: noValue },
      },
    },
  };
}
