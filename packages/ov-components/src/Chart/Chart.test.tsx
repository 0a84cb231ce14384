import Highcharts from "highcharts";
import { Chart } from "ov-components/Chart";
import { draw } from "ov-components/testing/draw";
import { centerOf, mouse, pressKey } from "ov-components/testing/realInput";
import { tap } from "ov-components/testing/tap";
import { sleep } from "ov-components/utils/sleep";
import { expect, test } from "vitest";

const runtimeHistory = (): Highcharts.Options => ({
  chart: { type: "column", animation: false },
  subtitle: { text: 'Daily <a href="https://help.example">History</a>' },
  series: [
    { type: "column", name: "Heat", data: [null, 3] },
    { type: "column", name: "Cool", data: [9, null] },
  ],
  legend: { layout: "vertical" },
});

async function drawChart(props: { shouldUseTapForLegend?: boolean } = {}) {
  const config = runtimeHistory();
  const drawnBefore = Highcharts.charts.length;
  const view = (width: number, height: number) => (
    <div style={{ width }}>
      <Chart {...props} config={config} containerStyle={{ height, minHeight: 0 }} />
    </div>
  );
  const { element, redraw } = draw(view(360, 500));
  const chart = () => Highcharts.charts.slice(drawnBefore).find((chart) => chart) as Highcharts.Chart;
  await expect.poll(chart).toBeDefined();
  return {
    config,
    element,
    chart,
    resize: (width: number, height: number) => redraw(view(width, height)),
    remove: () => redraw(null),
    legendItem: () => element.querySelector(".highcharts-legend-item") as Element,
  };
}

test("a chart is resized with its container, and created again only when the container's orientation changes", async () => {
  const { chart, resize } = await drawChart();
  const first = chart();
  expect(first.legend.options).toMatchObject({ align: "center", verticalAlign: "bottom" });

  resize(499, 500);
  await expect.poll(() => first.chartWidth).toBe(499);
  expect(chart()).toBe(first);

  resize(500, 500);
  await expect.poll(chart).not.toBe(first);
  expect(chart().legend.options).toMatchObject({ align: "right", verticalAlign: "middle" });
});

test("a link in the chart's texts opens outside the app", async () => {
  const { element } = await drawChart();
  expect([...element.querySelectorAll("a")].map((link) => link.getAttribute("target"))).toEqual(["_blank"]);
});

test("drawing a chart doesn't modify the server's configuration, and unmounting it destroys the chart", async () => {
  const { chart, config, remove } = await drawChart();
  expect(config).toEqual(runtimeHistory());
  remove();
  expect(chart()).toBeUndefined();
});

test("screen readers get the names and values of a chart, but not the English sentences of Highcharts", async () => {
  const { element } = await drawChart();
  const labels = [...element.querySelectorAll("[aria-label]")].map((part) => part.getAttribute("aria-label"));
  expect([...new Set(labels)]).toEqual([
    "Chart",
    "Heat",
    "x, 0, No value. Heat.",
    "x, 1, 3. Heat.",
    "Cool",
    "x, 0, 9. Cool.",
    "x, 1, No value. Cool.",
    "Legend",
  ]);
  expect(element.querySelector("[id*=screen-reader]")?.textContent).toBe("Daily History");
});

test("the legend hides and shows a series by keyboard, mouse and finger", async () => {
  const { chart, legendItem } = await drawChart();
  const isShown = () => chart().series[0].visible;
  // The first Tab focuses the plot, the second one the legend.
  for (const key of ["Tab", "Tab", "Enter"] as const) await pressKey(key);
  expect(isShown()).toBe(false);
  await mouse.click(centerOf(legendItem()));
  expect(isShown()).toBe(true);
  await tap(legendItem());
  await expect.poll(isShown).toBe(false);
});

test("with `shouldUseTapForLegend`, a tap on the legend toggles a series once, and a mouse click does nothing", async () => {
  // Waits, since mouse events are ignored for a second after a touch: browsers also send them for the touch itself.
  await sleep(1000);
  const { chart, legendItem } = await drawChart({ shouldUseTapForLegend: true });
  const isShown = () => chart().series[0].visible;
  await mouse.click(centerOf(legendItem()));
  expect(isShown()).toBe(true);
  await tap(legendItem());
  await expect.poll(isShown).toBe(false);
  await sleep(400);
  expect(isShown()).toBe(false);
});
