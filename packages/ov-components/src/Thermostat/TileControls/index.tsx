import { useColors } from "ov-components/ColorsProvider";
import { stepSetpoint } from "ov-components/Thermostat/calculateSetpoint";
import {
  isSet,
  type SetpointKind,
  type SetpointLimits,
  type SetpointPair,
} from "ov-components/Thermostat/setpoints";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useChangeCycle } from "ov-components/utils/useChangeCycle";
import { useHeldValue } from "ov-components/utils/useHeldValue";
import { useLatest } from "ov-components/utils/useLatest";
import { useState } from "react";
import { TileControl } from "./TileControl";

export interface ThermostatTileControlsProps extends SetpointPair, SetpointLimits {
  setpointIncrement?: number;
  setpointDelta?: number;
  /** Whether the thermostat can be reached. If null or undefined, a thermostat with a setpoint counts as connected. */
  isConnected?: boolean | null;
  occupancyMode?: string;
  /** How long after the last tap the edit ends, in milliseconds. */
  changeBufferMs?: number;
  /** Called at the start of an edit, with the setpoints before the edit and a function that ends the edit at once. */
  onChangesStarted?: (pair: SetpointPair, finish: () => void) => void;
  /** Called once at the end of each edit, even if the control has been unmounted by then. */
  onChangesEnded?: (pair: SetpointPair) => void;
}

/** The setpoints at the bottom of a thermostat's tile. Tapping a setpoint shows buttons to change it. */
export function ThermostatTileControls(props: ThermostatTileControlsProps) {
  const { setpointIncrement = 1, setpointDelta = 3, changeBufferMs = 2000 } = props;
  const { onChangesStarted, onChangesEnded } = props;
  const { LABEL } = useColors();
  const [selected, setSelected] = useState<SetpointKind>();
  const [pair, setPair] = useHeldValue<SetpointPair>(props, {
    setpointHeat: props.setpointHeat,
    setpointCool: props.setpointCool,
  });
  const latestPair = useLatest(pair);
  const cycle = useChangeCycle({
    quietTime: changeBufferMs,
    onStart: () => onChangesStarted?.(latestPair.current, cycle.finish),
    onEnd() {
      onChangesEnded?.(latestPair.current);
      setSelected(undefined);
    },
  });

  function step(kind: SetpointKind, change: number) {
    cycle.touch();
    setPair((current) => stepSetpoint(kind, { ...props, setpointDelta, ...current }, change));
  }

  return (
    <div
      data-component-name="ThermostatTileControls"
      aria-live="polite"
      style={{ ...styles.controls, color: LABEL }}
    >
      <TileControl
        pair={isConnected(props) ? pair : {}}
        limits={props}
        setpointIncrement={setpointIncrement}
        occupancyMode={props.occupancyMode}
        selected={selected}
        onSelect={(kind) => {
          cycle.touch();
          setSelected(kind);
        }}
        onStep={step}
      />
    </div>
  );
}

function isConnected(props: ThermostatTileControlsProps) {
  return props.isConnected ?? (isSet(props.setpointHeat) || isSet(props.setpointCool));
}

const styles = prefixStyles({
  controls: { width: "100%", height: "100%", textAlign: "center" },
});
