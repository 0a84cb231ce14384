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
  /** Two columns of buttons under a label, in place of two sliders. */
  isCommercial?: boolean;
  occuLabel?: string;
  occuLabelStyle?: StylesObject;
  /** Makes the texts of the sliders' values. */
  formatter?: (value: number) => string;
  /** Gets the pair from before the edit, and what ends the edit without the wait. */
  onChangesStarted?: (pair: SetpointPair, finish: () => void) => void;
  onChangesEnded?: (pair: SetpointPair) => void;
  /** The editor went away before the edit was over. */
  onChangesCanceled?: (pair: SetpointPair) => void;
}

/** Edits a heat and a cool setpoint together: each makes room for the other. */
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
    // A setpoint that a drag pushes away comes back with the slider.
    const { current: start } = pairBeforeDrag;
    setPair((current) => changeSetpoint(kind, { ...props, setpointDelta, ...(start ?? current) }, value));
  }

  const announcement = describe(pair, changedLast, words);
  // Half degrees take more room, which the sliders lack on a small phone.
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
          // At once, not when the edit is over: taps that follow the scroll must stay.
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

/** Makes one edit of those of several controls that overlap. */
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

/** What a screen reader tells after a change, the changed setpoint first. */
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
