import { ChooseOrDeleteDialog } from "orvela_mobile/components/Dialogs/ChooseOrDeleteDialog";
import { renderInDestroyableRoot } from "orvela_mobile/components/Dialogs/renderInDestroyableRoot";
import type { ScheduleModel } from "orvela_mobile/models/mixins/device_features/schedule";
import { VantorScheduleChooser as texts } from "ov-components/Locales/sections/orvela_mobile/Toolbar/VantorScheduleChooser";
import { useTexts } from "ov-components/Locales/useTexts";

interface VantorScheduleChooserProps {
  schedules: readonly ScheduleModel[];
  onConfirm: (schedule: ScheduleModel) => void;
  onCancel: () => void;
}

function VantorScheduleChooser({ schedules, onConfirm, onCancel }: VantorScheduleChooserProps) {
  const { savedSchedulesTitle, emptyMessage, load } = useTexts(texts);
  return (
    <ChooseOrDeleteDialog
      items={schedules.map((schedule) => schedule.get("name") ?? "")}
      title={savedSchedulesTitle}
      emptyMessage={emptyMessage}
      confirmButtonText={load}
      onChoose={(index) => onConfirm(schedules[index])}
      onCancel={onCancel}
    />
  );
}

/** Opens a dialog to choose a saved schedule, for a thermostat whose own schedule can't be loaded. */
export function showVantorScheduleChooser(
  schedules: readonly ScheduleModel[],
  goToSchedulePage: (schedule: ScheduleModel) => void,
) {
  renderInDestroyableRoot((destroy) => (
    <VantorScheduleChooser
      schedules={schedules}
      onCancel={destroy}
      onConfirm={(schedule) => {
        destroy();
        goToSchedulePage(schedule);
      }}
    />
  ));
}
