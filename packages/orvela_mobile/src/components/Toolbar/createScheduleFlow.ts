import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { Environment } from "orvela_mobile/environment";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { history } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import type { Device } from "orvela_mobile/models/device";
import { Connection, Schedule, Vantor } from "orvela_mobile/models/mixins/device_features";
import { hasOtherScale, type ScheduleModel } from "orvela_mobile/models/mixins/device_features/schedule";
import { getTexts } from "ov-components/Locales/getTexts";
import { DeviceDetailsToolbar as texts } from "ov-components/Locales/sections/orvela_mobile/Toolbar/DeviceDetailsToolbar";
import { readWeek } from "ov-components/Thermostat/Schedule/readWeek";
import { showVantorScheduleChooser } from "./VantorScheduleChooser";

/**
 * Returns a function that opens a thermostat's schedule, or undefined for a device without schedules. If scheduling
 * is off, the function offers to enable it. If the schedule can't be loaded, the function offers saved schedules. It
 * stops if the user leaves the page.
 */
export function createScheduleFlow(device: Device) {
  if (!device.hasFeature(Schedule)) return undefined;
  const thermostat = device;

  return function openSchedule() {
    const { thermostatNotconnected, scheduleDisabledEnableCallToAction } = getTexts(texts);
    const isConnected = device.hasFeature(Connection) && device.get("is_connected");
    if (!isConnected) Dispatch("SHOW_TOAST", thermostatNotconnected);
    else if (thermostat.get("scheduling_enabled")) openActiveSchedule();
    else {
      showConfirmationDialog({
        message: scheduleDisabledEnableCallToAction,
        onConfirm: enableScheduling,
      });
    }
  };

  async function enableScheduling() {
    const result = await load(thermostat.enableScheduling);
    if (result?.message) Dispatch("SHOW_TOAST", result.message);
    if (result?.success) openActiveSchedule();
  }

  function openActiveSchedule() {
    const { loadingSchedule, scheduleLoadFailure } = getTexts(texts);
    openOnceRead(
      () => thermostat.getActiveSchedule().catch(() => "failed" as const),
      (schedule) => {
        if (schedule !== "failed" && hasWeek(schedule)) return openEditor(schedule);
        if (thermostat.hasDefaultSchedule()) {
          showConfirmationDialog({ message: scheduleLoadFailure, onConfirm: openOtherSchedule });
        }
      },
      loadingSchedule,
    );
  }

  async function openOtherSchedule() {
    const { loadingScheduleList, loadingDefaultSchedule } = getTexts(texts);
    if (Environment.isCommercial() && thermostat.hasFeature(Vantor)) {
      const schedules = await load(thermostat.getSchedulesWithDefault, loadingScheduleList);
      if (schedules) showVantorScheduleChooser(schedules.filter(hasWeek), openEditor);
    } else {
      const schedule = await load(thermostat.getDefaultSchedule, loadingDefaultSchedule);
      if (schedule && hasWeek(schedule)) openEditor(schedule);
    }
  }

  async function openEditor(schedule: ScheduleModel) {
    // Whether the thermostat must be fetched again, since its temperature scale has changed. With the old limits in
    // °F, a setpoint of 20 °C would become 55.
    const isOutdated = hasOtherScale(schedule, thermostat.get("temperature_scale"));
    if (isOutdated && !(await load(() => thermostat.fetch()))) return;
    // biome-ignore lint/plugin: `load` returns undefined if the user has left the page
    history.push("/app/devices/schedule", { device: thermostat, schedule });
  }

  /**
   * Runs a request with a spinner. Returns undefined after a failure, which has already been shown, or if the user
   * has left the page.
   */
  async function load<Result>(request: () => Promise<Result>, message?: string): Promise<Result | undefined> {
    const isStillHere = rememberPlace();
    Dispatch("SHOW_SPINNER", message);
    const result = await request().catch(() => undefined);
    Dispatch("HIDE_SPINNER");
    return isStillHere() ? result : undefined;
  }
}

/** Whether the schedule is valid, so that the editor can show it. */
const hasWeek = (schedule: ScheduleModel) => readWeek(schedule.get("days")) !== undefined;
