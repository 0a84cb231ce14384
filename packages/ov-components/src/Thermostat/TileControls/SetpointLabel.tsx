import { prefixStyles } from "ov-components/utils/prefixStyles";

/** A setpoint over its name: not everybody tells heat from cool by the colour. */
export function SetpointLabel({ value, label }: { value: number; label: string }) {
  return (
    <>
      <div style={styles.value}>{`${value}°`}</div>
      <div style={styles.label}>{label}</div>
    </>
  );
}

const styles = prefixStyles({
  value: { fontSize: 24, lineHeight: 1.2 },
  label: { fontSize: 14, lineHeight: 1.2, textTransform: "uppercase", whiteSpace: "nowrap" },
});
