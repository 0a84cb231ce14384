import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { Environment } from "orvela_mobile/environment";
import { ErrorReporter } from "orvela_mobile/error_reporter";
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
    const isStillHere = rememberPlace();
    Dispatch("SHOW_SPINNER");
    const result = await thermostat.enableScheduling().catch(ErrorReporter.captureMistake);
    Dispatch("HIDE_SPINNER");
    if (!result || !isStillHere()) return;
    Dispatch("SHOW_TOAST", result.message);
    if (result.success) openActiveSchedule();
  }

  function openActiveSchedule() {
    const { loadingSchedule, scheduleLoadFailure } = getTexts(texts);
    openOnceRead(
      async () => {
        const schedule = await thermostat.getActiveSchedule().catch(() => undefined);
        return schedule && hasWeek(schedule) ? withItsScale(schedule) : "failed";
      },
      (schedule) => {
        if (schedule !== "failed") openEditor(schedule);
        else if (thermostat.hasDefaultSchedule()) {
          showConfirmationDialog({ message: scheduleLoadFailure, onConfirm: openOtherSchedule });
        }
      },
      loadingSchedule,
    );
  }

  function openOtherSchedule() {
    const { loadingScheduleList, loadingDefaultSchedule } = getTexts(texts);
    if (Environment.isCommercial() && thermostat.hasFeature(Vantor)) {
      openOnceRead(
        thermostat.getSchedulesWithDefault,
        (schedules) => showVantorScheduleChooser(schedules.filter(hasWeek), openEditor),
        loadingScheduleList,
      );
    } else {
      openOnceRead(
        () => thermostat.getDefaultSchedule().then(withItsScale),
        (schedule) => hasWeek(schedule) && openEditor(schedule),
        loadingDefaultSchedule,
      );
    }
  }

  /**
   * Fetches the thermostat again if its temperature scale has changed, and returns the schedule. With the old limits in
   * °F, a setpoint of 20 °C would become 55.
   */
  async function withItsScale(schedule: ScheduleModel) {
    if (hasOtherScale(schedule, thermostat.get("temperature_scale"))) await thermostat.fetch();
    return schedule;
  }

  function openEditor(schedule: ScheduleModel) {
    history.push("/app/devices/schedule", { device: thermostat, schedule });
  }
}

/** Whether the schedule is valid, so that the editor can show it. */
const hasWeek = (schedule: ScheduleModel) => readWeek(schedule.get("days")) !== undefined;
