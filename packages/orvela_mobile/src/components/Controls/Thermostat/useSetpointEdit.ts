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
  /** Returns the text of the spinner while the setpoints are being sent. */
  describe?: (pair: SetpointPair) => string | undefined;
  /**
   * Called after the setpoints were saved, or couldn't be saved. If this callback is given, unchanged setpoints are
   * sent too.
   */
  onSettled?: (isSaved: boolean) => void;
}

/**
 * How long after the user's latest change the setpoints are sent if a screen reader is running, in milliseconds. Its
 * users need more time between two taps.
 */
const SCREEN_READER_BUFFER = 6000;

/** How long after a change the service may still return the old setpoints, in milliseconds. */
const LONGEST_REPORT = 20_000;

/**
 * Connects setpoint controls with a thermostat. Quick changes are sent as one request, and the new setpoints are shown
 * until the thermostat has applied them. While the returned `isEditing` is true, the props of the controls must not
 * change.
 */
export function useSetpointEdit({ model, describe, onSettled, ...callbacks }: SetpointEditOptions) {
  const [isEditing, setIsEditing] = useState(false);
  const edit = useRef<ReturnType<Outbox["beginEdit"]>>(undefined);
  const pairBefore = useRef<SetpointPair>({});
  const hasScreenReader =
    useStore("isScreenReaderRunning") && PlatformInterface.canDetectIfScreenReaderIsRunning();

  // Ends an edit that was started elsewhere, such as on the tile, so that this screen starts with the new setpoints.
  useEffect(() => leaveDrawingToEffect(() => model.outbox.finishEdit()), [model]);

  /**
   * Replaces a setpoint that the user hasn't changed by the thermostat's latest value, unless the two setpoints would
   * then be too close.
   */
  function mergeLatestSetpoints(pair: SetpointPair): SetpointPair {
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
    // Replaces null by undefined, so that the controls use their default.
    setpointDelta: model.get("setpoint_delta") ?? undefined,
    setpointIncrement: model.get("setpoint_increment") || undefined,
    changeBufferMs: hasScreenReader ? SCREEN_READER_BUFFER : undefined,
    onChangesStarted(pair: SetpointPair, finish: () => void) {
      pairBefore.current = pair;
      edit.current = model.outbox.beginEdit(finish);
      setIsEditing(true);
      refreshThermostat(model);
    },
    /**
     * Sends the new setpoints. If the user has left the page right after the change, this is called after the controls
     * were unmounted.
     */
    onChangesEnded(pair: SetpointPair) {
      const isStillSignedIn = edit.current?.end();
      setIsEditing(false);
      if (isStillSignedIn) commit(mergeLatestSetpoints(pair));
    },
  };
  return { isEditing, editorProps };
}

/**
 * Fetches the thermostat, since another user may have changed it since the last poll. Does nothing in the demo, which
 * has no other users, and shortly after a change, when the reply may contain the old setpoints.
 */
function refreshThermostat(model: Device) {
  if (Store.appState?.inDemoMode || model.outbox.idleTime < LONGEST_REPORT) return;
  model.fetch({ quiet: true }).catch(() => {});
}
