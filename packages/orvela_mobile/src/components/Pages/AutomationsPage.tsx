import { PageFrame } from "orvela_mobile/components/PageFrame";
import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { TileList } from "orvela_mobile/components/TileList";
import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import type { AutomationCollection } from "orvela_mobile/models/automation_collection";
import type { ScratchPad } from "orvela_mobile/models/scratch_pad";
import { AutomationsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/AutomationsPage";
import { useTexts } from "ov-components/Locales/useTexts";

interface AutomationsPageProps {
  collection: AutomationCollection;
  openAutomationEdit: (editSchema: ScratchPad) => void;
}

export function AutomationsPage({ collection, openAutomationEdit }: AutomationsPageProps) {
  const { title, newAutomation } = useTexts(texts);
  const appState = useStore("appState");
  const building = useStore("appState.currentLocation");
  useChanges(appState, "change:inDemoMode");
  useChanges(building, "change:hasParsedChildCollections");

  const create = () =>
    openOnceRead(
      () => collection.createEditSchema(),
      (editSchema) => openAutomationEdit(editSchema as ScratchPad),
    );

  return (
    <PageFrame
      name="AutomationsPage"
      title={title}
      buttons={appState?.inDemoMode ? null : { customActionTitle: newAutomation, onCustomAction: create }}
      trackingKey="AutomationsPage"
      fullyLoaded={building?.get("hasParsedChildCollections") === true}
    >
      <TileList collection={collection} />
    </PageFrame>
  );
}
