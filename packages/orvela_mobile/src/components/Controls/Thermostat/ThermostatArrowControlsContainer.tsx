import { useBusy } from "orvela_mobile/components/Controls/useBusy";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import type { Thermostat } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import { getSetpointLimits } from "orvela_mobile/models/mixins/device_features/thermostat";
import { Frozen } from "ov-components/Frozen";
import { ThermostatArrowControlsContainer as texts } from "ov-components/Locales/sections/orvela_mobile/controls/ThermostatArrowControlsContainer";
import { useTexts } from "ov-components/Locales/useTexts";
import { ThermostatArrowControls } from "ov-components/Thermostat/ArrowControls";
import { useState } from "react";
import { useSetpointEdit } from "./useSetpointEdit";

/**
 * How long after the latest tap on an arrow the setpoints are sent, in milliseconds. This is shorter than for sliders,
 * since taps follow each other quickly.
 */
const ARROW_BUFFER = 1500;

/** The arrows for the setpoints on the page of a residential thermostat. */
export function ThermostatArrowControlsContainer({
  thermostat,
}: {
  thermostat: DeviceWith<typeof Thermostat>;
}) {
  const { saved, notSaved } = useTexts(texts);
  const saving = useBusy(thermostat, "setpoints");
  const [isStillHere] = useState(rememberPlace);
  const { isEditing, editorProps } = useSetpointEdit({
    model: thermostat,
    ...saving.callbacks,
    onSettled(isSaved) {
      if (isStillHere()) Dispatch("SHOW_TOAST", isSaved ? saved : notSaved);
    },
  });

  return (
    <Frozen isFrozen={isEditing}>
      <ThermostatArrowControls
        {...editorProps}
        {...getSetpointLimits(thermostat)}
        changeBufferMs={editorProps.changeBufferMs ?? ARROW_BUFFER}
        step={editorProps.setpointIncrement ?? 1}
        showSpinner={saving.isBusy}
      />
    </Frozen>
  );
}
