import { blockingSpinner } from "orvela_mobile/components/Controls/blockingSpinner";
import { createDetailedControlForAutomation } from "orvela_mobile/components/Controls/createControlsForModel";
import { showConfirmationDialog } from "orvela_mobile/components/Dialogs/ConfirmationDialog";
import { LivePageFrame } from "orvela_mobile/components/PageFrame/LivePageFrame";
import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import { useRunOnce } from "orvela_mobile/flux_like/useRunOnce";
import { history } from "orvela_mobile/history";
import { rememberPlace } from "orvela_mobile/history/rememberPlace";
import type { Automation } from "orvela_mobile/models/automation";
import type { ScratchPad } from "orvela_mobile/models/scratch_pad";
import { BooleanField } from "ov-components/Form/fields/BooleanField";
import { IconListUl } from "ov-components/Icons";
import { AutomationDetails as texts } from "ov-components/Locales/sections/orvela_mobile/details/AutomationDetails";
import { useTexts } from "ov-components/Locales/useTexts";
import { Theme } from "ov-components/Theme";
import { Toolbar, ToolbarItem } from "ov-components/Toolbar";
import { DetailsHeaderContainer } from "./DetailsHeaders/DetailsHeaderContainer";
import { DetailsSection } from "./DetailsSection";

interface AutomationDetailsProps {
  model: Automation;
  openAutomationEdit: (editSchema: ScratchPad) => void;
  /** Called after the automation was deleted. The spinner stays until the returned promise has settled. */
  onDelete: () => Promise<unknown>;
}

/** The details of an automation, with buttons to run, enable, edit and delete it. */
export function AutomationDetails({ model, openAutomationEdit, onDelete }: AutomationDetailsProps) {
  useChanges(model, "change");
  const words = useTexts(texts);
  const inDemoMode = useStore("appState")?.inDemoMode;
  const runOnce = useRunOnce();
  const { name, enabled = false, shownOnDashboard = false, filterEventsUrl } = model.attributes;

  const edit = () =>
    openOnceRead(
      () => model.createEditSchema(),
      (editSchema) => openAutomationEdit(editSchema as ScratchPad),
    );

  async function destroy() {
    const isStillHere = rememberPlace();
    await model.destroy({ wait: true });
    if (isStillHere()) await onDelete();
  }
  const askToDelete = () =>
    showConfirmationDialog({
      message: words.deleteConfirmation,
      onConfirm: () => Dispatch("RUN_PROMISE_WITH_SPINNER", destroy),
    });

  function setEnabled(isEnabled: boolean) {
    runOnce(() => model.setEnabled(isEnabled), words.updating);
  }

  return (
    <LivePageFrame
      name="AutomationDetails"
      model={model}
      title={name ?? ""}
      renames={model}
      buttons={inDemoMode ? null : { onDelete: askToDelete, onEdit: edit }}
      footer={
        <Toolbar>
          <ToolbarItem
            label={words.events}
            icon={<IconListUl />}
            onTap={() =>
              history.push("/app/events", filterEventsUrl ? { filterHref: filterEventsUrl } : undefined)
            }
          />
        </Toolbar>
      }
    >
      {() => (
        <>
          <DetailsHeaderContainer model={model} />
          {createDetailedControlForAutomation(model, blockingSpinner)}
          <DetailsSection style={{ ...Theme.Styles.column, padding: 0 }}>
            <BooleanField
              name="automation-enabled"
              label={words.enabled}
              value={enabled}
              onChange={setEnabled}
            />
            <BooleanField
              name="automation-shown-on-dashboard"
              label={words.showOnDashboard}
              value={shownOnDashboard}
              onChange={(isShown) => model.set("shownOnDashboard", isShown)}
            />
          </DetailsSection>
        </>
      )}
    </LivePageFrame>
  );
}
