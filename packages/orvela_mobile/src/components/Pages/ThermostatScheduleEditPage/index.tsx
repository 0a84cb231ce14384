import { ErrorHandler } from "orvela_mobile/components/ErrorHandler";
import { PageFrame } from "orvela_mobile/components/PageFrame";
import { useUnsavedWork } from "orvela_mobile/components/useUnsavedWork";
import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { usePollingPause } from "orvela_mobile/flux_like/usePollingHold";
import { history } from "orvela_mobile/history";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { ScheduleModel } from "orvela_mobile/models/mixins/device_features/schedule";
import { ThermostatScheduleEditPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ThermostatScheduleEditPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { lazy, Suspense, useEffect, useRef, useState } from "react";
import { actionShowSavedSchedules } from "./actions";
import { Controls } from "./Controls";
import { EditedWeek } from "./EditedWeek";
import { SaveAsPrompt } from "./SaveAsPrompt";
import { SavedSchedules } from "./SavedSchedules";
import { type ScheduledThermostat, ScheduleEdit } from "./ScheduleEdit";
import { TitleWithHelp } from "./TitleWithHelp";

const Tutorial = /* @__PURE__ */ lazy(() =>
  import("./Tutorial").then((module) => ({ default: module.Tutorial })),
);

interface ThermostatScheduleEditPageProps {
  device: ScheduledThermostat;
  schedule: ScheduleModel;
}

/** The page on which a thermostat's schedule is edited, saved and applied. */
export function ThermostatScheduleEditPage({ device, schedule }: ThermostatScheduleEditPageProps) {
  const { activeScheduleTitle, discardConfirmation, discardButton, changesAreBack } = useTexts(texts.index);
  const edit = ScheduleEdit.of(device, schedule);
  const week = useRef<HTMLElement>(null);
  const [isTutorialOpen, setIsTutorialOpen] = useState(
    () => !Environment.isCommercial() && !LocalSettings.getHasSeenThermostatSchedulingInstructions(),
  );
  // Pauses polling, since polls would make dragging less smooth.
  usePollingPause();
  useUnsavedWork({
    isPresent: edit.hasChanges,
    discard: edit.discardChanges,
    question: discardConfirmation,
    discardButtonText: discardButton,
  });

  useEffect(() => {
    if (!edit.wasInterrupted) return;
    edit.wasInterrupted = false;
    Dispatch("SHOW_TOAST", changesAreBack);
  }, [edit, changesAreBack]);

  function closeTutorial() {
    LocalSettings.setHasSeenThermostatSchedulingInstructions(true);
    setIsTutorialOpen(false);
  }

  const savedScheduleButtons = {
    onSaveAs: () => edit.dispatch({ type: "SHOW_SAVE_AS" }),
    onLoad: () => edit.dispatch(actionShowSavedSchedules),
  };
  return (
    <PageFrame
      name="ThermostatScheduleEditPage"
      title={
        Environment.isCommercial() ? (
          activeScheduleTitle
        ) : (
          <TitleWithHelp title={activeScheduleTitle} onTap={() => setIsTutorialOpen(true)} />
        )
      }
      buttons={device.getScheduleCollection().hasUrl() ? savedScheduleButtons : null}
      footer={<Controls edit={edit} week={week} onCancel={history.goBack} />}
    >
      <EditedWeek edit={edit} week={week} />
      <SavedSchedules edit={edit} week={week} />
      <SaveAsPrompt edit={edit} />
      {!Environment.isCommercial() && isTutorialOpen && (
        <ErrorHandler>
          <Suspense>
            <Tutorial onDone={closeTutorial} />
          </Suspense>
        </ErrorHandler>
      )}
    </PageFrame>
  );
}
