import { PageFrame } from "orvela_mobile/components/PageFrame";
import { TileList } from "orvela_mobile/components/TileList";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { useChanges, useStore } from "orvela_mobile/flux_like/hooks";
import type { AutomationCollection } from "orvela_mobile/models/automation_collection";
import type { ScratchPad } from "orvela_mobile/models/scratch_pad";
import { AutomationsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/AutomationsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { useUnmountSignal } from "ov-components/utils/useUnmountSignal";

interface AutomationsPageProps {
  collection: AutomationCollection;
  openAutomationEdit: (editSchema: ScratchPad) => void;
}

/** What the building does by itself. */
export function AutomationsPage({ collection, openAutomationEdit }: AutomationsPageProps) {
  const { title, newAutomation } = useTexts(texts);
  const appState = useStore("appState");
  const building = appState?.currentLocation;
  const unmountSignal = useUnmountSignal();
  useChanges(appState, "change:inDemoMode");
  useChanges(building, "change:hasParsedChildCollections");

  const create = () =>
    Dispatch("RUN_PROMISE_WITH_SPINNER", async () => {
      const editSchema = await collection.createEditSchema();
      if (!unmountSignal.aborted) openAutomationEdit(editSchema as ScratchPad);
    });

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
