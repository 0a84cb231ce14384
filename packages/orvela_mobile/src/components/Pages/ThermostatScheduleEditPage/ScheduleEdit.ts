import { createRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import { isDeepEqual } from "orvela_mobile/framework/deep_equal";
import type { Device } from "orvela_mobile/models/device";
import { type Schedule, Thermostat } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import type { ScheduleModel } from "orvela_mobile/models/mixins/device_features/schedule";
import { getSetpointLimits } from "orvela_mobile/models/mixins/device_features/thermostat";
import type { ScheduleDays } from "ov-components/Thermostat/Schedule/_utils";
import { beginPeriodEdit } from "ov-components/Thermostat/Schedule/EditPeriod";
import { readWeek } from "ov-components/Thermostat/Schedule/readWeek";
import { getInitialState, reducer, type SchedulingAction, type State } from "./reducer";

export type ScheduledThermostat = DeviceWith<typeof Schedule>;

/** An action of the schedule page that is asynchronous or asks the user for confirmation. */
export type Thunk = (edit: ScheduleEdit) => unknown;

const edits = new WeakMap<ScheduleModel, ScheduleEdit>();
const latestEdits = new WeakMap<Device, ScheduleEdit>();

/** The state of an edited schedule, until it is applied or discarded. */
export class ScheduleEdit {
  /** Runs a request with a spinner over the screen. Ignores further requests until this one has ended. */
  readonly runOnce = createRunOnce();
  /**
   * The scale of the schedule's temperatures. It stays the same if the thermostat's own scale changes during the edit.
   */
  readonly temperatureScale: "f" | "c" | undefined;
  readonly setpointRules: ReturnType<typeof readSetpointRules>;
  /** The schedule as it was when it was opened or most recently applied. Used to detect changes. */
  private settledDays: ScheduleDays;
  private state: State;
  private pauseCount = 0;
  private readonly listeners = new Set<() => void>();

  /** Whether the app lock has interrupted the edit. The page then shows a message once. */
  wasInterrupted = false;

  /**
   * Returns the current edit of a schedule, or a new one. After a lost connection, which unmounts the page, the user
   * can thus continue the same edit.
   */
  static of(thermostat: ScheduledThermostat, schedule: ScheduleModel): ScheduleEdit {
    const edit =
      edits.get(schedule) ??
      ScheduleEdit.resume(thermostat, schedule) ??
      new ScheduleEdit(thermostat, schedule);
    edits.set(schedule, edit);
    latestEdits.set(thermostat, edit);
    return edit;
  }

  /** Returns the edit that the app lock has interrupted, unless the thermostat's schedule was changed meanwhile. */
  private static resume(thermostat: ScheduledThermostat, schedule: ScheduleModel): ScheduleEdit | undefined {
    const edit = latestEdits.get(thermostat);
    if (!edit?.hasChanges() || !isDeepEqual(edit.settledDays, readWeek(schedule.get("days"))))
      return undefined;
    edit.wasInterrupted = true;
    for (const type of ["HIDE_OVERLAYS", "HIDE_SAVED_SCHEDULES", "HIDE_SAVE_AS"] as const) edit.run({ type });
    return edit;
  }

  private constructor(
    readonly thermostat: ScheduledThermostat,
    /** The schedule that was opened. */
    readonly schedule: ScheduleModel,
  ) {
    this.temperatureScale = schedule.get("temperature_scale") ?? thermostat.get("temperature_scale");
    this.setpointRules = readSetpointRules(thermostat);
    // Doesn't check the days, since the page is only opened with a schedule that can be parsed.
    this.settledDays = readWeek(schedule.get("days")) as ScheduleDays;
    this.state = getInitialState(this.settledDays);
  }

  /** Whether the schedule has changed, or the user has entered something for the open period. */
  hasChanges = () => {
    const { days, openPeriod } = this.state;
    if (openPeriod && !isDeepEqual(openPeriod, beginPeriodEdit(days, openPeriod.place))) return true;
    return !isDeepEqual(days, this.settledDays);
  };

  settleChanges() {
    this.settledDays = this.state.days;
  }

  discardChanges = () => this.run({ type: "CLEAR_HISTORY", payload: this.settledDays });

  getState = () => this.state;

  dispatch = (action: SchedulingAction | Thunk) => {
    if (this.pauseCount === 0) this.run(action);
  };

  /** Runs an action after the promise `wait` has resolved. Ignores all other actions until then. */
  async dispatchAfter(wait: Promise<unknown> | undefined, action: SchedulingAction) {
    this.pauseCount += 1;
    await wait;
    this.pauseCount -= 1;
    this.run(action);
  }

  subscribe = (onChange: () => void) => {
    this.listeners.add(onChange);
    return () => this.listeners.delete(onChange);
  };

  private run(action: SchedulingAction | Thunk) {
    if (typeof action === "function") {
      action(this);
      return;
    }
    this.state = reducer(this.state, action);
    for (const onChange of [...this.listeners]) onChange();
  }
}

function readSetpointRules(thermostat: Device) {
  if (!thermostat.hasFeature(Thermostat)) return undefined;
  return {
    ...getSetpointLimits(thermostat),
    setpointIncrement: thermostat.get("setpoint_increment") ?? undefined,
    setpointDelta: thermostat.get("setpoint_delta") ?? undefined,
  };
}
