import { isEqual } from "es-toolkit";
import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { PageFrame } from "orvela_mobile/components/PageFrame";
import { BackButton } from "orvela_mobile/components/TopBar/BackButton";
import { usePollingHold } from "orvela_mobile/flux_like/usePollingHold";
import { history } from "orvela_mobile/history";
import type { ScheduleModel } from "orvela_mobile/models/mixins/device_features/schedule";
import { ThermostatScheduleEditPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ThermostatScheduleEditPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { leaveDrawingToEffect } from "ov-components/utils/batchViewUpdates";
import { useEffect, useRef } from "react";
import { actionShowSavedSchedules } from "./actions";
import { Controls } from "./Controls";
import { EditedWeek } from "./EditedWeek";
import { SaveAsPrompt } from "./SaveAsPrompt";
import { SavedSchedules } from "./SavedSchedules";
import { type ScheduledThermostat, ScheduleEdit } from "./ScheduleEdit";

interface ThermostatScheduleEditPageProps {
  device: ScheduledThermostat;
  schedule: ScheduleModel;
}

/** The week of a thermostat: changed, undone, kept under a name, and applied to one thermostat or more. */
export function ThermostatScheduleEditPage({ device, schedule }: ThermostatScheduleEditPageProps) {
  const { activeScheduleTitle, discardConfirmation, discardButton } = useTexts(texts.index);
  const edit = ScheduleEdit.of(device, schedule);
  const week = useRef<HTMLElement>(null);
  usePollingPause();

  function cancel() {
    if (isEqual(edit.getState().days, schedule.get("days"))) history.goBack();
    else {
      showConfirmationDialog({
        message: discardConfirmation,
        confirmButtonText: discardButton,
        cancelOnBackgroundClick: false,
        cancelOnRequestClose: false,
        onConfirm: () => history.goBack(),
      });
    }
  }

  const savedScheduleButtons = {
    onSaveAs: () => edit.dispatch({ type: "SHOW_SAVE_AS" }),
    onLoad: () => edit.dispatch(actionShowSavedSchedules),
  };
  return (
    <PageFrame
      name="ThermostatScheduleEditPage"
      title={activeScheduleTitle}
      iconLeft={<BackButton onTap={cancel} />}
      buttons={device.getScheduleCollection().hasUrl() ? savedScheduleButtons : null}
      footer={<Controls edit={edit} week={week} onCancel={cancel} />}
    >
      <EditedWeek edit={edit} week={week} />
      <SavedSchedules edit={edit} week={week} />
      <SaveAsPrompt edit={edit} />
    </PageFrame>
  );
}

/** A poll would take time from the drags. */
function usePollingPause() {
  const polling = usePollingHold();
  useEffect(() => leaveDrawingToEffect(polling.take), [polling]);
}
