import { Button } from "ov-components/Button";
import { Chart } from "ov-components/Chart";
import { Gifv } from "ov-components/Gifv";
import { MinutesAndSecondsUntil } from "ov-components/MinutesAndSecondsUntil";
import { StackedBars } from "ov-components/StackedBars";
import { recordClip } from "ov-components/testing/recordClip";
import { useEffect, useState } from "react";
import { Sample, Samples as SampleRow } from "../Sample";

export const title = "Figures";

const STORAGE = [
  { id: "protected", label: "Protected recordings", value: "1.2 GB", relativeSize: 1.2, color: "#184c8e" },
  { id: "used", label: "Used", value: "2.4 GB", relativeSize: 2.4, color: "#9f2d26" },
  { id: "free", label: "Free", value: "1.4 GB", relativeSize: 1.4, color: "#bdbdbd" },
];

const RUNTIME = {
  chart: { type: "column" },
  title: { text: "" },
  subtitle: { text: "Daily History" },
  colors: ["#9f2d26", "#184c8e"],
  series: [
    { type: "column" as const, name: "Heat", data: [3, 1, null, null, null] },
    { type: "column" as const, name: "Cool", data: [null, 9, 7, 11, 14] },
  ],
  xAxis: {
    categories: ["Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"],
    labels: { rotation: -45 },
  },
  yAxis: { allowDecimals: false, min: 0, max: 24, title: { text: "Runtime (Hours)" } },
  legend: { layout: "vertical" as const, align: "center" as const },
  tooltip: { shared: true },
  plotOptions: { column: { stacking: "normal" as const } },
};

const inFiveMinutes = Date.now() + 5 * 60_000;

export function Samples() {
  const [isLegendShown, setIsLegendShown] = useState(true);
  const [clip, setClip] = useState<string>();
  useEffect(() => void recordClip().then(setClip), []);

  return (
    <SampleRow>
      <Sample name="StackedBars" wide>
        <StackedBars data={STORAGE} label="5 GB" showLegend={isLegendShown} />
      </Sample>
      <Sample name="Its legend folds away">
        <Button onTap={() => setIsLegendShown(!isLegendShown)}>Legend</Button>
      </Sample>
      <Sample name="A countdown">
        <MinutesAndSecondsUntil when={inFiveMinutes} style={{ fontSize: "2em" }} />
      </Sample>
      <Sample name="A clip that loops">{clip && <Gifv src={clip} style={{ width: 80 }} />}</Sample>
      <Sample name="Chart" wide>
        <Chart config={RUNTIME} containerStyle={{ height: "60vh" }} />
      </Sample>
    </SampleRow>
  );
}
