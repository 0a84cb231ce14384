import { prefixStyles } from "ov-components/utils/prefixStyles";

/** A setpoint over its name: not everybody tells heat from cool by the colour. */
export function SetpointLabel({ value, label }: { value: number; label: string }) {
  const [whole, decimals] = String(value).split(".");
  return (
    <>
      <div style={styles.value}>
        {whole}
        {decimals && <span style={styles.decimals}>.{decimals}</span>}°
      </div>
      <div style={styles.label}>{label}</div>
    </>
  );
}

const styles = prefixStyles({
  value: { fontSize: 24, lineHeight: 1.2 },
  // Two half degrees leave room for what stands between them on the narrowest tile.
  decimals: { fontSize: "0.55em" },
  label: { fontSize: 14, lineHeight: 1.2, textTransform: "uppercase", whiteSpace: "nowrap" },
});
