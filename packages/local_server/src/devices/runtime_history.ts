/** The hours in which a thermostat heated and cooled, as a chart configuration and a table. */

const days = ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"];
const heat = [null, null, 1, 2, 1, null, null];
const cool = [9, 8, 5, 4, 6, 10, 11];

export const runtimeHistory = (subtitle: string) => ({
  type: "runtime_history",
  chart: {
    chart: { type: "column" },
    title: { text: "" },
    subtitle: { text: subtitle },
    colors: ["#9f2d26", "#184c8e"],
    series: [
      { name: "Heat", data: heat, stack: "heat", state: "heat" },
      { name: "Cool", data: cool, stack: "cool", state: "cool" },
    ],
    xAxis: { categories: days, labels: { rotation: -45 } },
    yAxis: { allowDecimals: false, min: 0, max: 24, title: { text: "Runtime (Hours)" } },
    legend: { layout: "vertical", align: "center", itemStyle: { fontSize: "1em" } },
    tooltip: { shared: true },
    credits: { enabled: false },
    plotOptions: { column: { stacking: "normal" } },
  },
  table: {
    headings: days,
    series: [
      { name: "Aux Heat", data: days.map(() => "-") },
      { name: "Outdoor High Temp.", data: [88, 86, 79, 77, 80, 90, 92] },
      { name: "Avg Indoor Temp.", data: [71.2, 70.8, 72.4, 72.4, 72.9, 72.7, 72.1] },
      { name: "Fan Only Runtime", data: [7.8, 5.9, 0.4, 0.3, 0.2, 0.5, 0.4] },
      // The row for the vent has no data, since no vent is connected.
      { name: "Vent" },
    ],
  },
  show_monthly_runtime_history: false,
});
