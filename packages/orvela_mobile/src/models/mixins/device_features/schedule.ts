import { Environment } from "orvela_mobile/environment";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import { BaseModel } from "orvela_mobile/models/base_model";
import { type AttributesOf, flag, number, text } from "orvela_mobile/models/fields";
import { getTexts } from "ov-components/Locales/getTexts";
import { schedule as texts } from "ov-components/Locales/sections/orvela_mobile/models/schedule";
import type { ScheduleDays } from "ov-components/Thermostat/Schedule/_utils";
import { defineFeature } from "./defineFeature";

export interface ScheduleAttributes {
  id?: string;
  name?: string;
  days: ScheduleDays;
  temperature_scale?: "f" | "c";
  can_add_remove_periods?: boolean;
  max_schedule_periods_per_day?: number;
  max_period_name_length?: number;
}

export type ScheduleModel = BaseModel<ScheduleAttributes>;

/** A thermostat's limits for its schedules: whether periods can be added, how many, and how long their names may be. */
const scheduleLimits = {
  can_add_remove_periods: flag,
  max_periods_per_day: number,
  max_period_name_length: number,
};

/** The maximum number of polls while the server checks a new schedule, which takes long. */
export const SCHEDULE_CHECK_REPLIES = 120;

/** Creates a schedule for the editor, including the thermostat's limits. */
export function makeSchedule(schedule: object, limits: AttributesOf<typeof scheduleLimits>): ScheduleModel {
  const model = new BaseModel<ScheduleAttributes>(schedule, { parse: true });
  model.set({
    can_add_remove_periods: limits.can_add_remove_periods,
    max_schedule_periods_per_day: limits.max_periods_per_day,
    max_period_name_length: limits.max_period_name_length,
  });
  return model;
}

/**
 * Whether the schedule is in °F and the thermostat in °C, or the reverse. False for commercial schedules, which have
 * no temperatures.
 */
export function hasOtherScale(schedule: ScheduleModel, scale: "f" | "c" | undefined): boolean {
  const ownScale = schedule.get("temperature_scale");
  return !Environment.isCommercial() && Boolean(ownScale) && ownScale !== scale;
}

/** The part of a schedule that is sent to the server. */
export function scheduleBody(schedule: ScheduleModel | ScheduleAttributes): object {
  const { days, temperature_scale } = schedule instanceof BaseModel ? schedule.attributes : schedule;
  return { days, temperature_scale };
}

/** A thermostat that can follow a weekly schedule. */
export const Schedule = defineFeature("schedule", {
  fields: { enabled: flag, collection_url: text, ...scheduleLimits },
  attributes: (record) => ({ scheduling_enabled: record.enabled }),

  operations(device, feature) {
    let savedSchedules: BaseCollection<ScheduleModel> | undefined;

    async function request(action: string, otherwise: string): Promise<ScheduleModel> {
      const options = { updateModelWithResponse: false, isReading: true, otherwise } as const;
      const schedule = await feature.perform(action, {}, options);
      return makeSchedule(schedule as object, feature.record);
    }

    return {
      getActiveSchedule: () =>
        request("get_active_schedule", "Attempted to get schedule on a device with no get schedule action"),

      hasDefaultSchedule: () => feature.hasAction("get_default_schedule"),

      getDefaultSchedule: () =>
        request(
          "get_default_schedule",
          "Attempted to load default schedule on a device with no default schedule action",
        ),

      /**
       * Sends the schedule that the thermostat should follow. Resolves with the server's reply, whose `message` can
       * be shown to the user.
       */
      setActiveSchedule: (schedule: ScheduleModel | ScheduleAttributes) =>
        feature.perform("set_active_schedule", scheduleBody(schedule), {
          updateModelWithResponse: false,
          maxRequestsCount: SCHEDULE_CHECK_REPLIES,
        }) as Promise<{ message?: string } | undefined>,

      /**
       * Makes the thermostat follow its schedule. Resolves with a message for the user, or with undefined if a
       * failure has already been shown.
       */
      async enableScheduling(): Promise<{ message: string; success: boolean } | undefined> {
        const link = feature.record.actions.enable_scheduling;
        if (!link) {
          throw new Error("Attempted to enable scheduling on a device with no enable scheduling action");
        }
        try {
          await device.executeDeviceActionThenFetch(link, link.data);
          // Also updates the group that contains the thermostat. Ignores a failure, since scheduling is already
          // enabled.
          await device.parentGroup?.fetch({ quiet: true }).catch(() => {});
        } catch {
          return undefined;
        }
        const { schedulingEnabled, schedulingNotEnabled } = getTexts(texts);
        return device.get("scheduling_enabled")
          ? { message: schedulingEnabled, success: true }
          : { message: schedulingNotEnabled, success: false };
      },

      getScheduleCollection(): BaseCollection<ScheduleModel> {
        savedSchedules ??= new BaseCollection<ScheduleModel>();
        if (feature.record.collection_url) savedSchedules.setUrl(feature.record.collection_url);
        return savedSchedules;
      },
    };
  },
});
