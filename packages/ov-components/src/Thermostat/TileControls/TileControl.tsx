import { IconVantorOccupied, IconVantorUnoccupied } from "ov-components/Icons";
import { TileControl as texts } from "ov-components/Locales/sections/ov_components/TileControl";
import { useTexts } from "ov-components/Locales/useTexts";
import { findEnds } from "ov-components/NumericUpDownPicker/findEnds";
import { Theme } from "ov-components/Theme";
import {
  isSet,
  pickSetpoint,
  type SetpointKind,
  type SetpointLimits,
  type SetpointPair,
} from "ov-components/Thermostat/setpoints";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { SetpointPicker } from "./SetpointPicker";
import { ValueCallout } from "./ValueCallout";

interface TileControlProps {
  /** The heat and cool setpoints. Empty while the thermostat is off or can't be reached. */
  pair: SetpointPair;
  limits: SetpointLimits;
  setpointIncrement: number;
  occupancyMode?: string;
  /** The setpoint that is being changed. */
  selected?: SetpointKind;
  onSelect: (kind: SetpointKind) => void;
  onStep: (kind: SetpointKind, change: number) => void;
}

export function TileControl(props: TileControlProps) {
  const { pair, limits, setpointIncrement, occupancyMode, selected, onSelect, onStep } = props;
  const { Heat, Cool, Off } = useTexts(texts);
  const labels = { heat: Heat, cool: Cool };

  const picked = selected && pickSetpoint(selected, pair, limits);
  if (picked && isSet(picked.value)) {
    return (
      <SetpointPicker
        {...findEnds(picked.value, setpointIncrement, picked.min, picked.max)}
        kind={selected}
        label={labels[selected]}
        value={picked.value}
        onUp={() => onStep(selected, setpointIncrement)}
        onDown={() => onStep(selected, -setpointIncrement)}
      />
    );
  }

  const [first, second] = (["heat", "cool"] as const).flatMap((kind) => {
    const { value } = pickSetpoint(kind, pair, limits);
    if (!isSet(value)) return [];
    return (
      <ValueCallout key={kind} kind={kind} label={labels[kind]} value={value} onTap={() => onSelect(kind)} />
    );
  });
  if (!first) return <div style={styles.off}>{Off}</div>;
  return (
    <div style={styles.row}>
      {first}
      <OccupancyIcon occupancyMode={occupancyMode} />
      {second}
    </div>
  );
}

export function OccupancyIcon({ occupancyMode }: { occupancyMode?: string }) {
  if (!occupancyMode) return null;
  const Icon = occupancyMode.toLowerCase() === "occupied" ? IconVantorOccupied : IconVantorUnoccupied;
  return <Icon style={styles.icon} />;
}

const styles = prefixStyles({
  off: { ...Theme.Styles.flexLayout, justifyContent: "center", height: "100%" },
  row: { ...Theme.Styles.flexLayout, justifyContent: "space-evenly", height: "100%" },
  // Gives the occupancy icon the same size beside a single setpoint as between two setpoints.
  icon: { fontSize: "2.5em", flex: "0 1 28%", minWidth: 0, maxWidth: "1em" },
});
