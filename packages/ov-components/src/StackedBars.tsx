import { prefixStyles } from "ov-components/utils/prefixStyles";

interface Segment {
  id: string;
  label?: string;
  /** The text for the value in the legend. */
  value?: string;
  /** The segment's size in relation to the other segments. */
  relativeSize: number;
  color: string;
}

interface StackedBarsProps {
  data: Segment[];
  /** The text at the end of the bar. */
  label?: string;
  showLegend?: boolean;
}

/** A bar of coloured segments with a legend that can be hidden. */
export function StackedBars({ data, label, showLegend = true }: StackedBarsProps) {
  const sizes = data.map(({ relativeSize }) => Math.max(0, relativeSize));
  const total = sizes.reduce((sum, size) => sum + size, 0) || 1;
  return (
    <div data-component-name="StackedBars">
      <div data-component-section="bar-chart" style={styles.bar}>
        {data.map(({ id, color }, index) => (
          <div
            key={id}
            style={prefixStyles({
              ...styles.segment,
              backgroundColor: color,
              // Uses percentages instead of fractions. Rounded fractions may add up to less than 1, and browsers then
              // leave a gap.
              flexGrow: (100 * sizes[index]) / total,
            })}
          />
        ))}
        {label && <div style={styles.barLabel}>{label}</div>}
      </div>
      <div
        aria-hidden={!showLegend}
        style={prefixStyles({
          ...styles.legendFold,
          marginTop: showLegend ? "0.5em" : 0,
          gridTemplateRows: showLegend ? "1fr" : "0fr",
        })}
      >
        <div style={styles.legendFrame}>
          <LegendWithValues data={data} />
        </div>
      </div>
    </div>
  );
}

/** Lists the label and the value of each segment. Renders nothing if the segments have no labels. */
function LegendWithValues({ data }: { data: Segment[] }) {
  if (!data[0]?.label) return null;
  return (
    <div data-component-name="LegendWithValues" style={styles.legend}>
      {data.map(({ id, label, value, color }) => (
        <div key={id} style={styles.legendItem}>
          <div data-component-section="block" style={{ ...styles.block, backgroundColor: color }} />
          <div style={{ minWidth: 0 }}>
            <div>{label}</div>
            <div>{value}</div>
          </div>
        </div>
      ))}
    </div>
  );
}

const styles = prefixStyles({
  bar: { display: "flex", alignItems: "center", width: "100%", fontSize: "0.8em" },
  segment: { flexShrink: 0, flexBasis: 0, minWidth: 6, height: "1em" },
  barLabel: { whiteSpace: "nowrap", paddingLeft: "0.4em" },
  legendFold: { display: "grid", transition: "margin-top 300ms, grid-template-rows 300ms" },
  legendFrame: { overflow: "hidden", minHeight: 0 },
  legend: { display: "flex", width: "100%", fontSize: "0.8em", lineHeight: 1.2 },
  legendItem: { flex: "1 1 0", minWidth: 0, display: "flex", alignItems: "baseline", gap: "0.3em" },
  block: { flex: "none", width: "0.8em", height: "0.8em", borderRadius: "25%" },
});
