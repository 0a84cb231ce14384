import { PromptDialog } from "orvela_mobile/components/Dialogs/PromptDialog";
import { ThermostatScheduleEditPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/ThermostatScheduleEditPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { actionSaveAs } from "./actions";
import type { ScheduleEdit } from "./ScheduleEdit";
import { useEditState } from "./useEditState";

export function SaveAsPrompt({ edit }: { edit: ScheduleEdit }) {
  const { saveAsTitle, initialSaveText, SaveButton, mustHaveANameWarning } = useTexts(texts.index);
  const isOpen = useEditState(edit, (state) => state.isEditingNameForSaveAs);
  if (!isOpen) return null;
  return (
    <PromptDialog
      title={saveAsTitle}
      initialValue={edit.getState().initialNameForSaveAs || initialSaveText}
      confirmButtonText={SaveButton}
      requiredWarning={mustHaveANameWarning}
      onConfirm={(name) => edit.dispatch(actionSaveAs(name))}
      onCancel={() => edit.dispatch({ type: "HIDE_SAVE_AS" })}
    />
  );
}
