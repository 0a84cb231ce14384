import { ChooseOrDeleteDialog } from "orvela_mobile/components/Dialogs/ChooseOrDeleteDialog";
import { renderInDestroyableRoot } from "orvela_mobile/components/Dialogs/renderInDestroyableRoot";
import type { ScheduleModel } from "orvela_mobile/models/mixins/device_features/schedule";
import { getTexts } from "ov-components/Locales/getTexts";
import { VantorScheduleChooser as texts } from "ov-components/Locales/sections/orvela_mobile/Toolbar/VantorScheduleChooser";

/** Opens a dialog to choose a saved schedule, for a thermostat whose own schedule can't be loaded. */
export function showVantorScheduleChooser(
  schedules: readonly ScheduleModel[],
  goToSchedulePage: (schedule: ScheduleModel) => void,
) {
  const { savedSchedulesTitle, emptyMessage, load } = getTexts(texts);
  renderInDestroyableRoot((destroy) => (
    <ChooseOrDeleteDialog
      items={schedules.map((schedule) => schedule.get("name") ?? "")}
      title={savedSchedulesTitle}
      emptyMessage={emptyMessage}
      confirmButtonText={load}
      onChoose={(index) => {
        destroy();
        goToSchedulePage(schedules[index]);
      }}
      onCancel={destroy}
    />
  ));
}
