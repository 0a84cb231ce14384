import { SectionSpinnerOverlay } from "ov-components/SectionSpinnerOverlay";
import { stepSetpoint } from "ov-components/Thermostat/calculateSetpoint";
import {
  isSet,
  type SetpointKind,
  type SetpointLimits,
  type SetpointPair,
} from "ov-components/Thermostat/setpoints";
import { leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { useChangeCycle } from "ov-components/utils/useChangeCycle";
import { useHeldValue } from "ov-components/utils/useHeldValue";
import { useLatest } from "ov-components/utils/useLatest";
import { useEffect } from "react";
import { SingleArrowControl } from "./SingleArrowControl";
import { ValuesAriaRegion } from "./ValuesAriaRegion";

interface ThermostatArrowControlsProps extends SetpointPair, SetpointLimits {
  setpointDelta?: number;
  step: number;
  changeBufferMs: number;
  /** Covers the controls with a spinner and disables them. */
  showSpinner: boolean;
  /** Called at the start of an edit, with the setpoints before the edit and a function that ends the edit at once. */
  onChangesStarted?: (pair: SetpointPair, finish: () => void) => void;
  /** Called with the new setpoints at the end of an edit, also if the control is unmounted during the edit. */
  onChangesEnded: (pair: SetpointPair) => void;
}

interface ShownSetpoints extends SetpointPair {
  changedLast?: SetpointKind;
}

/** The setpoints of a residential thermostat, each with arrows to change it. */
export function ThermostatArrowControls(props: ThermostatArrowControlsProps) {
  const {
    step,
    changeBufferMs,
    showSpinner,
    onChangesStarted,
    onChangesEnded,
    setpointDelta = 3,
    ...limits
  } = props;
  const [shown, setShown] = useHeldValue<ShownSetpoints>(props, {
    setpointHeat: props.setpointHeat,
    setpointCool: props.setpointCool,
  });
  const { setpointHeat, setpointCool, changedLast } = shown;
  const pair = useLatest({ setpointHeat, setpointCool });
  const cycle = useChangeCycle({
    quietTime: changeBufferMs,
    onStart: () => onChangesStarted?.(pair.current, cycle.finish),
    onEnd: () => onChangesEnded(pair.current),
  });
  useEffect(() => () => leaveDrawingToEffect(cycle.finish), [cycle]);

  function change(kind: SetpointKind, difference: number) {
    setShown((current) => ({
      ...stepSetpoint(kind, { ...limits, setpointDelta, ...current }, difference),
      changedLast: kind,
    }));
    cycle.touch();
  }

  const drawGauge = (kind: SetpointKind, value: number | null | undefined) =>
    isSet(value) && (
      <SingleArrowControl
        kind={kind}
        value={value}
        onUp={() => change(kind, step)}
        onDown={() => change(kind, -step)}
      />
    );

  return (
    <div data-component-name="ThermostatArrowControls" style={styles.gauges}>
      <ValuesAriaRegion
        setpointHeat={setpointHeat}
        setpointCool={setpointCool}
        mostRecentlyChangedValue={changedLast}
      />
      {showSpinner && <SectionSpinnerOverlay />}
      {drawGauge("cool", setpointCool)}
      {drawGauge("heat", setpointHeat)}
    </div>
  );
}

const styles = prefixStyles({
  gauges: {
    position: "relative",
    isolation: "isolate",
    display: "flex",
    flexWrap: "wrap",
    justifyContent: "center",
  },
});
