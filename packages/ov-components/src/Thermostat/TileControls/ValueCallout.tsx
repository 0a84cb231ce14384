import { useColors } from "ov-components/ColorsProvider";
import { NoStyleButton } from "ov-components/NoStyleButton";
import type { SetpointKind } from "ov-components/Thermostat/setpoints";
import { prefixStyles } from "ov-components/utils/prefixStyles";

interface ValueCalloutProps {
  kind: SetpointKind;
  label: string;
  value: number;
  onTap: () => void;
}

/** A setpoint over its name. */
export function ValueCallout({ kind, label, value, onTap }: ValueCalloutProps) {
  const { HEAT, COOL } = useColors();
  return (
    <NoStyleButton onTap={onTap} style={{ ...styles.button, color: kind === "heat" ? HEAT : COOL }}>
      <div style={styles.value}>{`${value}°`}</div>
      <div style={styles.label}>{label}</div>
    </NoStyleButton>
  );
}

const styles = prefixStyles({
  button: { flex: "none", height: "100%", minWidth: "35%" },
  value: { fontSize: 24, lineHeight: 1.2 },
  label: { fontSize: 14, lineHeight: 1.2, textTransform: "uppercase", whiteSpace: "nowrap" },
});
