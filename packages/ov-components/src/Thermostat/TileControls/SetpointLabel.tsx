import { prefixStyles } from "ov-components/utils/prefixStyles";

/** A setpoint with its name below, since not everybody can distinguish heat and cool by their colours. */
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
  // Makes the decimals so small that two setpoints and the icon between them fit into the narrowest tile.
  decimals: { fontSize: "0.55em" },
  label: { fontSize: 14, lineHeight: 1.2, textTransform: "uppercase", whiteSpace: "nowrap" },
});
