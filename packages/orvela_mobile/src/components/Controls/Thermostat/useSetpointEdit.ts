import type { BusyCallbacks } from "orvela_mobile/components/Controls/ControlProps";
import { runBusy } from "orvela_mobile/components/Controls/runBusy";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { Store } from "orvela_mobile/flux_like/store";
import type { Device } from "orvela_mobile/models/device";
import type { Thermostat } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import type { Outbox } from "orvela_mobile/models/outbox";
import { PlatformInterface } from "orvela_mobile/platform";
import { isSet, type SetpointPair } from "ov-components/Thermostat/setpoints";
import { leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import { useEffect, useRef, useState } from "react";

interface SetpointEditOptions extends BusyCallbacks {
  model: DeviceWith<typeof Thermostat>;
  /** What the spinner says while the new pair is on its way. */
  describe?: (pair: SetpointPair) => string | undefined;
  /** Hears how each edit went, so that one which left all as it was is sent too. */
  onSettled?: (isSaved: boolean) => void;
}

/** Somebody who hears the screen needs longer between two taps. */
const SCREEN_READER_BUFFER = 6000;

/** In milliseconds. A service may tell for so long what a thermostat had before this phone changed it. */
const LONGEST_REPORT = 20_000;

/**
 * Connects a setpoint editor of the kit with a thermostat: quick changes leave as one request with the last
 * pair, which stays on the screen until the thermostat has it. While `isEditing`, nothing else must reach the
 * editor.
 */
export function useSetpointEdit({ model, describe, onSettled, ...callbacks }: SetpointEditOptions) {
  const [isEditing, setIsEditing] = useState(false);
  const edit = useRef<ReturnType<Outbox["beginEdit"]>>(undefined);
  const pairBefore = useRef<SetpointPair>({});
  const hasScreenReader =
    useStore("isScreenReaderRunning") && PlatformInterface.canDetectIfScreenReaderIsRunning();

  // Opened right after a change on the tile, the page starts from that change: else its own would undo it.
  useEffect(() => leaveDrawingToEffect(() => model.outbox.finishEdit()), [model]);

  /** What the user has left alone stays as somebody else may have set it since, if there is room for it. */
  function takeNews(pair: SetpointPair): SetpointPair {
    const { setpointHeat, setpointCool } = pairBefore.current;
    const heat = pair.setpointHeat === setpointHeat ? model.get("setpoint_heat") : pair.setpointHeat;
    const cool = pair.setpointCool === setpointCool ? model.get("setpoint_cool") : pair.setpointCool;
    const isTooClose = isSet(heat) && isSet(cool) && cool - heat < (model.get("setpoint_delta") ?? 0);
    return isTooClose ? pair : { setpointHeat: heat, setpointCool: cool };
  }

  function commit(pair: SetpointPair) {
    const { setpointHeat: heat, setpointCool: cool } = pair;
    const isUnchanged = heat === model.get("setpoint_heat") && cool === model.get("setpoint_cool");
    if (isUnchanged && !onSettled) return;
    runBusy(callbacks, describe?.(pair), () =>
      model.setSetpoints({ heat, cool }).then(
        () => onSettled?.(true),
        () => onSettled?.(false),
      ),
    );
  }

  const editorProps = {
    setpointHeat: model.get("setpoint_heat"),
    setpointCool: model.get("setpoint_cool"),
    // Where the thermostat tells none, the editor knows what is usual.
    setpointDelta: model.get("setpoint_delta") ?? undefined,
    setpointIncrement: model.get("setpoint_increment") || undefined,
    changeBufferMs: hasScreenReader ? SCREEN_READER_BUFFER : undefined,
    onChangesStarted(pair: SetpointPair, finish: () => void) {
      pairBefore.current = pair;
      edit.current = model.outbox.beginEdit(finish);
      setIsEditing(true);
      readNews(model);
    },
    /** May come after the editor has gone: a change made just before leaving the page counts. */
    onChangesEnded(pair: SetpointPair) {
      const isStillSignedIn = edit.current?.end();
      setIsEditing(false);
      if (isStillSignedIn) commit(takeNews(pair));
    },
  };
  return { isEditing, editorProps };
}

/** Somebody else may have changed it since the last poll. The demo tells of no change at all: there is nobody else. */
function readNews(model: Device) {
  if (Store.appState?.inDemoMode || model.outbox.idleTime < LONGEST_REPORT) return;
  model.fetch({ quiet: true }).catch(() => {});
}
