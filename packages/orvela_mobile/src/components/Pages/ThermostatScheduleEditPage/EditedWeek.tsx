import { showAlertDialog } from "orvela_mobile/components/Dialogs/AlertDialog";
import { Environment } from "orvela_mobile/environment";
import { Theme } from "ov-components/Theme";
import { ThermostatSchedule } from "ov-components/Thermostat/Schedule";
import type { ScheduleDays } from "ov-components/Thermostat/Schedule/_utils";
import { beginPeriodEdit, EditPeriod } from "ov-components/Thermostat/Schedule/EditPeriod";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { RefObject } from "react";
import type { ScheduleEdit } from "./ScheduleEdit";
import { useEditState } from "./useEditState";

interface EditedWeekProps {
  edit: ScheduleEdit;
  /** The element that contains the schedule and scrolls horizontally. */
  week: RefObject<HTMLElement | null>;
}

export function EditedWeek({ edit, week }: EditedWeekProps) {
  const days = useEditState(edit, (state) => state.days);
  const isAddingPeriod = useEditState(edit, (state) => state.isAddingPeriod);
  const isRemovingPeriod = useEditState(edit, (state) => state.isRemovingPeriod);
  const openPeriod = useEditState(edit, (state) => state.openPeriod);

  function keep(newDays: ScheduleDays) {
    const scrollPosition = week.current?.scrollLeft ?? 0;
    edit.dispatch({ type: "UPDATE_SCHEDULE", payload: { days: newDays, scrollPosition } });
  }
  const showError = (message: string, onDismiss?: () => void) => showAlertDialog({ message, onDismiss });

  return (
    <div style={styles.space}>
      <ThermostatSchedule
        schedule={days}
        isCommercial={Environment.isCommercial()}
        isAddingPeriod={isAddingPeriod}
        isRemovingPeriod={isRemovingPeriod}
        scrollableRef={week}
        maxPeriodsPerDay={edit.schedule.get("max_schedule_periods_per_day")}
        onChangeSchedule={keep}
        onError={showError}
        onOpenPeriod={
          Environment.isCommercial()
            ? undefined
            : (place) => edit.dispatch({ type: "OPEN_PERIOD", payload: beginPeriodEdit(days, place) })
        }
      />
      {!Environment.isCommercial() && openPeriod && (
        <EditPeriod
          days={days}
          edit={openPeriod}
          onChange={(changes) => edit.dispatch({ type: "CHANGE_OPEN_PERIOD", payload: changes })}
          canEditPeriodNames={edit.schedule.get("can_add_remove_periods") ?? true}
          maxPeriodNameLength={edit.schedule.get("max_period_name_length") ?? undefined}
          {...edit.setpointRules}
          onError={showError}
          onCancel={() => edit.dispatch({ type: "CLOSE_PERIOD" })}
          onApply={(newDays) => {
            keep(newDays);
            edit.dispatch({ type: "CLOSE_PERIOD" });
          }}
        />
      )}
    </div>
  );
}

const styles = prefixStyles({
  space: { padding: `8px 8px calc(8px + ${Theme.Padding.SAFE_AREA_BOTTOM})` },
});
