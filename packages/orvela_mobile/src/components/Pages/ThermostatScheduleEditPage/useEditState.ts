import { useSyncExternalStore } from "react";
import type { State } from "./reducer";
import type { ScheduleEdit } from "./ScheduleEdit";

/**
 * Returns a part of the state of an edited schedule. Components should select only what they show, since a drag
 * changes the schedule many times a second.
 */
export const useEditState = <Part>(edit: ScheduleEdit, pick: (state: State) => Part): Part =>
  useSyncExternalStore(edit.subscribe, () => pick(edit.getState()));
