import type { TextsIn } from "ov-components/Locales/getTexts";
import { ThermostatSetpoints as texts } from "ov-components/Locales/sections/ov_components/ThermostatSetpoints";
import { useTexts } from "ov-components/Locales/useTexts";
import { ScreenReaderOnlyLiveRegion } from "ov-components/ScreenReaderOnlyLiveRegion";
import { leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import type { StylesObject } from "ov-components/utils/prefixStyles";
import { useHeldValue } from "ov-components/utils/useHeldValue";
import { useLatest } from "ov-components/utils/useLatest";
import { useEffect, useRef, useState } from "react";
import { changeSetpoint } from "./calculateSetpoint";
import { LIVE_REGION_ID, type SetpointControlsProps } from "./SetpointControlsProps";
import { isSet, type SetpointKind, type SetpointLimits, type SetpointPair } from "./setpoints";
import { ThermostatSetpointControls } from "./ThermostatSetpointControls";
import { VantorThermostatSetpointControls } from "./VantorThermostatSetpointControls";

interface ThermostatSetpointsProps extends SetpointPair, SetpointLimits {
  setpointIncrement?: number;
  setpointDelta?: number;
  changeBufferMs?: number;
  /** Shows only buttons, without sliders. */
  isCommercial?: boolean;
  occuLabel?: string;
  occuLabelStyle?: StylesObject;
  /** Formats the values of the sliders. */
  formatter?: (value: number) => string;
  /** Called at the start of an edit, with the setpoints before the edit and a function that ends the edit at once. */
  onChangesStarted?: (pair: SetpointPair, finish: () => void) => void;
  onChangesEnded?: (pair: SetpointPair) => void;
  /** Called instead of `onChangesEnded` if the control is unmounted during an edit. */
  onChangesCanceled?: (pair: SetpointPair) => void;
}

/** Controls for the heat and the cool setpoint. If one setpoint gets too close to the other, the other moves too. */
export function ThermostatSetpoints(props: ThermostatSetpointsProps) {
  const { setpointIncrement, setpointDelta = 3, changeBufferMs = 2000, isCommercial = false } = props;
  const words = useTexts(texts);
  const [changedLast, setChangedLast] = useState<SetpointKind>();
  const [pair, setPair] = useHeldValue<SetpointPair>(props, {
    setpointHeat: props.setpointHeat,
    setpointCool: props.setpointCool,
  });
  const pairBeforeDrag = useRef<SetpointPair>(undefined);
  const latest = useLatest({ ...props, pair });
  const edit = useJoinedEdits({
    onStart: (finish) => latest.current.onChangesStarted?.(latest.current.pair, finish),
    onEnd: () => latest.current.onChangesEnded?.(latest.current.pair),
    onCancel: () => latest.current.onChangesCanceled?.(latest.current.pair),
  });

  function change(kind: SetpointKind, value: number) {
    setChangedLast(kind);
    // During a drag, calculates both setpoints from those before the drag. If the user drags one slider back, the
    // other setpoint then moves back too.
    const { current: start } = pairBeforeDrag;
    setPair((current) => changeSetpoint(kind, { ...props, setpointDelta, ...(start ?? current) }, value));
  }

  const announcement = describe(pair, changedLast, words);
  // Gives setpoints such as 70.5 more space. Beside a slider, a small phone has too little space for them, so their
  // digits are smaller there.
  const halfDegrees = isCommercial ? { width: 75 } : { width: 80, fontSize: 30 };
  const controls: SetpointControlsProps = {
    ...pair,
    setpointHeatMin: props.setpointHeatMin,
    setpointHeatMax: props.setpointHeatMax,
    setpointCoolMin: props.setpointCoolMin,
    setpointCoolMax: props.setpointCoolMax,
    setpointIncrement,
    changeBufferMs,
    onHeatValue: (value) => change("heat", value),
    onCoolValue: (value) => change("cool", value),
    onChangesStarted: edit.start,
    onChangesEnd: edit.end,
    valueStyle: setpointIncrement && setpointIncrement < 1 ? halfDegrees : { width: 50 },
    hasAriaControls: announcement !== undefined,
  };

  return (
    <div data-component-name="ThermostatSetpoints">
      {announcement && (
        <ScreenReaderOnlyLiveRegion id={LIVE_REGION_ID}>{announcement}</ScreenReaderOnlyLiveRegion>
      )}
      {isCommercial ? (
        <VantorThermostatSetpointControls
          {...controls}
          occuLabel={props.occuLabel}
          occuLabelStyle={props.occuLabelStyle}
        />
      ) : (
        <ThermostatSetpointControls
          {...controls}
          formatter={props.formatter}
          onDragStart={() => {
            pairBeforeDrag.current = latest.current.pair;
          }}
          onDragEnd={() => {
            pairBeforeDrag.current = undefined;
          }}
          // Restores the setpoints as soon as a drag is aborted. Doing so only at the end of the edit would also undo
          // the taps after the drag.
          onDragAbort={() => pairBeforeDrag.current && setPair(pairBeforeDrag.current)}
        />
      )}
    </div>
  );
}

interface EditListener {
  onStart: (finish: () => void) => void;
  onEnd: () => void;
  onCancel: () => void;
}

/** Joins overlapping edits of the heat and the cool setpoint into one edit. */
function useJoinedEdits(listener: EditListener) {
  const latestListener = useLatest(listener);
  const [edits] = useState(() => {
    const finishes = new Set<() => void>();
    let running = 0;
    let isMounted = true;
    const finishAll = () => {
      for (const finish of finishes) finish();
    };
    return {
      start(finish: () => void) {
        if (!isMounted) return;
        finishes.add(finish);
        if (running === 0) latestListener.current.onStart(finishAll);
        running += 1;
      },
      end() {
        if (!isMounted) return;
        running -= 1;
        if (running === 0) latestListener.current.onEnd();
      },
      cancel() {
        isMounted = false;
        if (running > 0) latestListener.current.onCancel();
      },
    };
  });
  useEffect(() => () => leaveDrawingToEffect(edits.cancel), [edits]);
  return edits;
}

/** The text for screen readers after a change, with the changed setpoint first. */
function describe(
  { setpointHeat, setpointCool }: SetpointPair,
  changedLast: SetpointKind | undefined,
  words: TextsIn<typeof texts>,
) {
  if (isSet(setpointHeat) && isSet(setpointCool)) {
    return changedLast === "heat"
      ? fillSlots(words.heatToCoolTo, [setpointHeat, setpointCool])
      : fillSlots(words.coolToHeatTo, [setpointCool, setpointHeat]);
  }
  if (isSet(setpointCool)) return fillSlots(words.coolTo, [setpointCool]);
  return isSet(setpointHeat) ? fillSlots(words.heatTo, [setpointHeat]) : undefined;
}

function fillSlots(text: string, values: number[]) {
  const rest = [...values];
  return text.replace(/#?\{setpoint\}#?/g, () => String(rest.shift()));
}
