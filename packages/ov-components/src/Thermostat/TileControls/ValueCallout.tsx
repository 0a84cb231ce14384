import { useColors } from "ov-components/ColorsProvider";
import { NoStyleButton } from "ov-components/NoStyleButton";
import type { SetpointKind } from "ov-components/Thermostat/setpoints";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { SetpointLabel } from "./SetpointLabel";

interface ValueCalloutProps {
  kind: SetpointKind;
  label: string;
  value: number;
  onTap: () => void;
}

/** A setpoint in a tile. A tap shows the buttons that change the setpoint. */
export function ValueCallout({ kind, label, value, onTap }: ValueCalloutProps) {
  const { HEAT, COOL } = useColors();
  return (
    <NoStyleButton onTap={onTap} style={{ ...styles.button, color: kind === "heat" ? HEAT : COOL }}>
      <SetpointLabel value={value} label={label} />
    </NoStyleButton>
  );
}

const styles = prefixStyles({
  button: { flex: "none", height: "100%", minWidth: "35%" },
});
