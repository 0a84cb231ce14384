import { ChooseOrDeleteDialog } from "orvela_mobile/components/Dialogs/ChooseOrDeleteDialog";
import { Environment } from "orvela_mobile/environment";
import { ThermostatScheduleEditPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ThermostatScheduleEditPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { showFirstStart } from "ov-components/Thermostat/Schedule/showFirstStart";
import type { RefObject } from "react";
import { actionDeleteSavedSchedule, actionLoadSavedSchedule } from "./actions";
import type { ScheduleEdit } from "./ScheduleEdit";
import { useEditState } from "./useEditState";

interface SavedSchedulesProps {
  edit: ScheduleEdit;
  week: RefObject<HTMLElement | null>;
}

/** The dialog with saved schedules, which can be loaded or deleted. */
export function SavedSchedules({ edit, week }: SavedSchedulesProps) {
  const { savedSchedulesTitle, emptySavedSchedulesMessage, loadButton } = useTexts(texts.index);
  const isOpen = useEditState(edit, (state) => state.isChoosingSavedSchedule);
  const schedules = useEditState(edit, (state) => state.savedSchedules);
  if (!isOpen) return null;

  function load(index: number) {
    edit.dispatch(actionLoadSavedSchedule(schedules[index]));
    if (week.current) showFirstStart(week.current, edit.getState().days, Environment.isCommercial());
  }

  return (
    <ChooseOrDeleteDialog
      items={schedules.map((schedule) => schedule.get("name") ?? "")}
      title={savedSchedulesTitle}
      emptyMessage={emptySavedSchedulesMessage}
      confirmButtonText={loadButton}
      onChoose={load}
      onDelete={(index) => edit.dispatch(actionDeleteSavedSchedule(schedules[index]))}
      onCancel={() => edit.dispatch({ type: "HIDE_SAVED_SCHEDULES" })}
    />
  );
}
