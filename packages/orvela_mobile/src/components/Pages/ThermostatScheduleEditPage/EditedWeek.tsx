import { showAlertDialog } from "orvela_mobile/components/Dialogs/AlertDialog";
import { Environment } from "orvela_mobile/environment";
import { Theme } from "ov-components/Theme";
import { ThermostatSchedule } from "ov-components/Thermostat/Schedule";
import type { ScheduleDays } from "ov-components/Thermostat/Schedule/_utils";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { RefObject } from "react";
import type { ScheduleEdit } from "./ScheduleEdit";
import { useEditState } from "./useEditState";

interface EditedWeekProps {
  edit: ScheduleEdit;
  /** The element that scrolls it. */
  week: RefObject<HTMLElement | null>;
}

export function EditedWeek({ edit, week }: EditedWeekProps) {
  const days = useEditState(edit, (state) => state.days);
  const isAddingPeriod = useEditState(edit, (state) => state.isAddingPeriod);
  const isRemovingPeriod = useEditState(edit, (state) => state.isRemovingPeriod);

  function keep(newDays: ScheduleDays) {
    const scrollPosition = week.current?.scrollLeft ?? 0;
    edit.dispatch({ type: "UPDATE_SCHEDULE", payload: { days: newDays, scrollPosition } });
  }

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
        onError={(message) => showAlertDialog({ message })}
      />
    </div>
  );
}

const styles = prefixStyles({
  space: { padding: `8px 8px calc(8px + ${Theme.Padding.SAFE_AREA_BOTTOM})` },
});
