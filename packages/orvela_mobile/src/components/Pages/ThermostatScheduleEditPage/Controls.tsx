import { VantorDemoBanner } from "orvela_mobile/components/Commercial/VantorDemoBanner";
import { Theme } from "ov-components/Theme";
import { ThermostatScheduleControlFooter } from "ov-components/Thermostat/Schedule/ThermostatScheduleControlFooter";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { sleep } from "ov-components/utils/sleep";
import type { RefObject } from "react";
import { actionApplyCurrentSchedule } from "./actions";
import type { ScheduleEdit } from "./ScheduleEdit";
import { useEditState } from "./useEditState";

/** How long "Undo" waits while the schedule scrolls to the change, in milliseconds. */
const SCROLL_DURATION = 468;
/** If the schedule scrolls by fewer pixels, "Undo" doesn't wait, since the change is already visible. */
const SHORTEST_SCROLL = 50;

interface ControlsProps {
  edit: ScheduleEdit;
  week: RefObject<HTMLElement | null>;
  onCancel: () => void;
}

/** The buttons below the schedule. */
export function Controls({ edit, week, onCancel }: ControlsProps) {
  const { dispatch, schedule } = edit;
  const isChoosingPeriod = useEditState(edit, (state) => state.isAddingPeriod || state.isRemovingPeriod);
  const hasChanges = useEditState(edit, (state) => state.scheduleHistory.length > 1);

  /** Scrolls to the change before undoing it, so that the user sees what happens. */
  function undo() {
    const { scrollPosition = 0 } = edit.getState().scheduleHistory.at(-1) ?? {};
    const distance = Math.abs(scrollPosition - (week.current?.scrollLeft ?? 0));
    week.current?.scrollTo({ left: scrollPosition, behavior: "smooth" });
    const wait = distance < SHORTEST_SCROLL ? undefined : sleep(SCROLL_DURATION);
    edit.dispatchAfter(wait, { type: "UNDO_SCHEDULE_CHANGE" });
  }

  return (
    <>
      <div data-component-section="thermostat-schedule-controls" style={styles.controls}>
        <ThermostatScheduleControlFooter
          // Lets the user add and remove periods, unless the server forbids this.
          canAddRemovePeriods={schedule.get("can_add_remove_periods") ?? true}
          isChoosingPeriod={isChoosingPeriod}
          undoDisabled={!hasChanges}
          onAddPeriod={() => dispatch({ type: "SHOW_ADD_PERIOD" })}
          onRemovePeriod={() => dispatch({ type: "SHOW_REMOVE_PERIOD" })}
          onDone={() => dispatch({ type: "HIDE_OVERLAYS" })}
          onUndo={undo}
          onCancel={onCancel}
          onApply={() => dispatch(actionApplyCurrentSchedule)}
        />
      </div>
      <VantorDemoBanner />
    </>
  );
}

const styles = prefixStyles({
  controls: {
    margin: "0 0.25em",
    paddingBottom: `calc(0.25em + ${Theme.Padding.SAFE_AREA_BOTTOM})`,
    fontSize: "0.85em",
  },
});
