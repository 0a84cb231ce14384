import type { ScheduleModel } from "orvela_mobile/models/mixins/device_features/schedule";
import type { ScheduleDays } from "ov-components/Thermostat/Schedule/_utils";
import type { PeriodEdit } from "ov-components/Thermostat/Schedule/EditPeriod";

interface HistoryEntry {
  days: ScheduleDays;
  /** The schedule's scroll position at the time of the change, in pixels. "Undo" returns to this position. */
  scrollPosition: number;
}

export interface State {
  days: ScheduleDays;
  /** The original schedule and the schedule after each change, for "Undo". The final entry is the current schedule. */
  scheduleHistory: readonly HistoryEntry[];
  /** The period that is open in the residential edition, with what the user has entered for it so far. */
  openPeriod?: PeriodEdit;
  isAddingPeriod: boolean;
  isRemovingPeriod: boolean;
  isChoosingSavedSchedule: boolean;
  savedSchedules: readonly ScheduleModel[];
  isEditingNameForSaveAs: boolean;
  /** The name that "Save As" suggests: that of the schedule that was saved or loaded most recently. */
  initialNameForSaveAs?: string;
}

export type SchedulingAction =
  | { type: "UPDATE_SCHEDULE"; payload: HistoryEntry }
  | { type: "UNDO_SCHEDULE_CHANGE" }
  | { type: "CLEAR_HISTORY"; payload: ScheduleDays }
  | { type: "OPEN_PERIOD"; payload: PeriodEdit }
  | { type: "CHANGE_OPEN_PERIOD"; payload: Partial<PeriodEdit> }
  | { type: "CLOSE_PERIOD" }
  | { type: "SHOW_ADD_PERIOD" }
  | { type: "SHOW_REMOVE_PERIOD" }
  | { type: "HIDE_OVERLAYS" }
  | { type: "SHOW_SAVED_SCHEDULES"; payload: readonly ScheduleModel[] }
  | { type: "HIDE_SAVED_SCHEDULES" }
  | { type: "SHOW_SAVE_AS" }
  | { type: "HIDE_SAVE_AS" }
  | { type: "SET_INITIAL_NAME_FOR_SAVE_AS"; payload: string };

export const getInitialState = (days: ScheduleDays): State => ({
  ...startHistory(days),
  isAddingPeriod: false,
  isRemovingPeriod: false,
  isChoosingSavedSchedule: false,
  savedSchedules: [],
  isEditingNameForSaveAs: false,
});

const startHistory = (days: ScheduleDays) => ({ days, scheduleHistory: [{ days, scrollPosition: 0 }] });

export function reducer(state: State, action: SchedulingAction): State {
  const { scheduleHistory } = state;
  switch (action.type) {
    case "UPDATE_SCHEDULE":
      return {
        ...state,
        days: action.payload.days,
        scheduleHistory: [...scheduleHistory, action.payload],
      };
    case "UNDO_SCHEDULE_CHANGE": {
      const entries = scheduleHistory.slice(0, -1);
      const latest = entries.at(-1);
      return latest ? { ...state, days: latest.days, scheduleHistory: entries } : state;
    }
    case "CLEAR_HISTORY":
      return { ...state, ...startHistory(action.payload), openPeriod: undefined };
    case "OPEN_PERIOD":
      return { ...state, openPeriod: action.payload };
    case "CHANGE_OPEN_PERIOD":
      return { ...state, openPeriod: state.openPeriod && { ...state.openPeriod, ...action.payload } };
    case "CLOSE_PERIOD":
      return { ...state, openPeriod: undefined };
    case "SHOW_ADD_PERIOD":
      return { ...state, isAddingPeriod: true };
    case "SHOW_REMOVE_PERIOD":
      return { ...state, isRemovingPeriod: true };
    case "HIDE_OVERLAYS":
      return { ...state, isAddingPeriod: false, isRemovingPeriod: false };
    case "SHOW_SAVED_SCHEDULES":
      return { ...state, isChoosingSavedSchedule: true, savedSchedules: action.payload };
    case "HIDE_SAVED_SCHEDULES":
      return { ...state, isChoosingSavedSchedule: false };
    case "SHOW_SAVE_AS":
      return { ...state, isEditingNameForSaveAs: true };
    case "HIDE_SAVE_AS":
      return { ...state, isEditingNameForSaveAs: false };
    case "SET_INITIAL_NAME_FOR_SAVE_AS":
      return { ...state, initialNameForSaveAs: action.payload };
  }
}
