import { createRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import type { Schedule } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import type { ScheduleModel } from "orvela_mobile/models/mixins/device_features/schedule";
import { getInitialState, reducer, type SchedulingAction, type State } from "./reducer";

export type ScheduledThermostat = DeviceWith<typeof Schedule>;

/** Something that takes its time, or asks the user first. */
export type Thunk = (edit: ScheduleEdit) => unknown;

const edits = new WeakMap<ScheduleModel, ScheduleEdit>();

/** What somebody makes of a thermostat's schedule, until it is applied or given up. */
export class ScheduleEdit {
  /** For requests: they are about the same week. */
  readonly runOnce = createRunOnce();
  private state: State;
  private pauseCount = 0;
  private readonly listeners = new Set<() => void>();

  /** The page goes away while the network is down. It then takes up the edit that it had. */
  static of(thermostat: ScheduledThermostat, schedule: ScheduleModel): ScheduleEdit {
    const edit = edits.get(schedule) ?? new ScheduleEdit(thermostat, schedule);
    edits.set(schedule, edit);
    return edit;
  }

  private constructor(
    readonly thermostat: ScheduledThermostat,
    /** As it was opened. */
    readonly schedule: ScheduleModel,
  ) {
    this.state = getInitialState(schedule.get("days"));
  }

  getState = () => this.state;

  dispatch = (action: SchedulingAction | Thunk) => {
    if (this.pauseCount === 0) this.run(action);
  };

  /** Until `wait` is over nothing else changes the edit, except for others that have waited. */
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
