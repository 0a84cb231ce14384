import { useSyncExternalStore } from "react";
import type { State } from "./reducer";
import type { ScheduleEdit } from "./ScheduleEdit";

/** A part of the edit. Each component takes what it shows: a drag changes the week many times a second. */
export const useEditState = <Part>(edit: ScheduleEdit, pick: (state: State) => Part): Part =>
  useSyncExternalStore(edit.subscribe, () => pick(edit.getState()));
