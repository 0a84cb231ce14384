/**
 * Actions of the schedule page that send requests. If a request fails, an error is shown and the edited schedule
 * stays as it is.
 */
import { showAlertDialog } from "orvela_mobile/components/Dialogs/AlertDialog";
import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { applyToThermostats } from "orvela_mobile/components/Dialogs/Vantor/applyToThermostats";
import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { history } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import { BaseModel } from "orvela_mobile/models/base_model";
import { Vantor } from "orvela_mobile/models/mixins/device_features";
import { hasOtherScale, type ScheduleModel } from "orvela_mobile/models/mixins/device_features/schedule";
import { getTexts } from "ov-components/Locales/getTexts";
import { ThermostatScheduleEditPage } from "ov-components/Locales/sections/orvela_mobile/pages/ThermostatScheduleEditPage";
import { template } from "ov-components/Locales/template";
import { readWeek } from "ov-components/Thermostat/Schedule/readWeek";
import type { ScheduleEdit, Thunk } from "./ScheduleEdit";

const texts = ThermostatScheduleEditPage.actions;

export const actionShowSavedSchedules: Thunk = (edit) => edit.runOnce(() => showSavedSchedules(edit));

/** Saves the schedule under a name. Asks before replacing a saved schedule with the same name. */
export const actionSaveAs =
  (name: string): Thunk =>
  (edit) => {
    const { savingScheduleMessage, scheduleAlreadyExistsTemplate, yes, no } = getTexts(texts);

    async function findPlace() {
      const isStillHere = rememberPlace();
      const collection = await fetchSavedSchedules(edit);
      const existing = collection.find((schedule) => schedule.get("name") === name);
      if (!existing) {
        Dispatch("SHOW_SPINNER", savingScheduleMessage);
        await save(edit, name, new BaseModel({}, { collection }) as ScheduleModel);
      } else if (isStillHere()) askToReplace(existing);
    }
    const askToReplace = (existing: ScheduleModel) =>
      showConfirmationDialog({
        message: template(scheduleAlreadyExistsTemplate, { name }),
        confirmButtonText: yes,
        cancelButtonText: no,
        onConfirm: () => edit.runOnce(() => save(edit, name, existing), savingScheduleMessage),
        onCancel: () => edit.dispatch({ type: "HIDE_SAVE_AS" }),
      });

    edit.runOnce(findPlace);
  };

export const actionLoadSavedSchedule =
  (schedule: ScheduleModel): Thunk =>
  ({ dispatch, thermostat, temperatureScale }) => {
    const { couldntLoadSchedule, scheduleInvalidTemplate, scheduleDoesNotMatchTempScaleTemplate } =
      getTexts(texts);
    const name = schedule.get("name") ?? "";
    const days = readWeek(schedule.get("days"));
    const refuse = (reason: string) => showAlertDialog({ message: template(reason, { name }) });

    // Refuses to load a deleted schedule. The dialog still lists it if the list of saved schedules couldn't be updated.
    if (![...thermostat.getScheduleCollection()].includes(schedule)) return refuse(couldntLoadSchedule);
    if (!days) return refuse(scheduleInvalidTemplate);
    if (hasOtherScale(schedule, temperatureScale)) return refuse(scheduleDoesNotMatchTempScaleTemplate);

    dispatch({ type: "CLEAR_HISTORY", payload: days });
    dispatch({ type: "HIDE_SAVED_SCHEDULES" });
    dispatch({ type: "SET_INITIAL_NAME_FOR_SAVE_AS", payload: name });
    Dispatch("SHOW_TOAST", template(getTexts(texts).loadedScheduleTemplate, { name }));
  };

export const actionDeleteSavedSchedule =
  (schedule: ScheduleModel): Thunk =>
  (edit) => {
    async function deleteSchedule() {
      await schedule.destroy({ wait: true });
      Dispatch("SHOW_SPINNER");
      await showSavedSchedules(edit);
    }
    const message = template(getTexts(texts).deletingScheduleTemplate, { name: schedule.get("name") ?? "" });
    edit.runOnce(deleteSchedule, message);
  };

/** Applies the schedule. In the commercial edition the user can choose additional thermostats. */
export const actionApplyCurrentSchedule: Thunk = (edit) => {
  const { thermostat } = edit;
  const words = getTexts(texts);

  const applyHere = () =>
    apply(edit, words.savingSchedule, async () => {
      const answer = await thermostat.setActiveSchedule(describeWeek(edit));
      return answer?.message;
    });
  const canPassOn =
    Environment.isCommercial() && thermostat.hasFeature(Vantor) && thermostat.canSetGroupSchedule();
  if (!canPassOn) return applyHere();

  const applyToMany = (identifiers: string[]) =>
    apply(edit, words.savingSchedules, async () => {
      await thermostat.setGroupSchedule(identifiers, describeWeek(edit));
      return words.scheduleSaveSuccess;
    });
  applyToThermostats({
    thermostat,
    question: words.applyScheduleToAdditionalStats,
    isSavingSchedule: true,
    save: (identifiers) => (identifiers ? applyToMany(identifiers) : applyHere()),
  });
};

/** Sends the schedule, then closes the page and shows the message that `send` resolves with. */
async function apply(edit: ScheduleEdit, message: string, send: () => Promise<string | undefined>) {
  async function sendAndLeave() {
    const isStillHere = rememberPlace();
    const success = await send();
    edit.settleChanges();
    if (isStillHere()) history.goBack();
    if (success) Dispatch("SHOW_TOAST", success);
  }
  await edit.runOnce(sendAndLeave, message)?.catch(() => {});
}

async function save(edit: ScheduleEdit, name: string, target: ScheduleModel) {
  await target.save({ name, ...describeWeek(edit) });
  edit.dispatch({ type: "HIDE_SAVE_AS" });
  edit.dispatch({ type: "SET_INITIAL_NAME_FOR_SAVE_AS", payload: name });
  Dispatch("SHOW_TOAST", template(getTexts(texts).savedAsNameTemplate, { name }));
}

async function showSavedSchedules(edit: ScheduleEdit) {
  const schedules = [...(await fetchSavedSchedules(edit))];
  edit.dispatch({ type: "SHOW_SAVED_SCHEDULES", payload: schedules });
}

async function fetchSavedSchedules({ thermostat }: ScheduleEdit) {
  const collection = thermostat.getScheduleCollection();
  await collection.fetch().catch((request) => {
    // Reports the error as an error of the thermostat, since the app doesn't show errors of collections to the user.
    thermostat.trigger("error", thermostat, request);
    throw request;
  });
  return collection;
}

const describeWeek = ({ temperatureScale, getState }: ScheduleEdit) => ({
  days: getState().days,
  temperature_scale: temperatureScale,
});
