import { GroupMembers } from "orvela_mobile/components/Details/GroupMembers";
import { PageFrame } from "orvela_mobile/components/PageFrame";
import { openOnceRead } from "orvela_mobile/components/Routing/openOnceRead";
import { useStore } from "orvela_mobile/flux_like/hooks";
import { history } from "orvela_mobile/history";
import type { Device } from "orvela_mobile/models/device";
import { Group } from "orvela_mobile/models/mixins/device_features";
import type { Schema } from "orvela_mobile/models/schema";
import { Button } from "ov-components/Button";
import { GroupDetailsPage as texts } from "ov-components/Locales/sections/orvela_mobile/pages/GroupDetailsPage";
import { useTexts } from "ov-components/Locales/useTexts";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { sleep } from "ov-components/utils/sleep";

/** The page with the devices of a group. */
export function GroupDetailsPage({ model }: { model: Device }) {
  const appState = useStore("appState");
  const { loadingDevices } = useTexts(texts);
  const edit = () => openOnceRead(() => model.createEditSchema(), openEditor, loadingDevices);
  return (
    <PageFrame
      name="GroupDetailsPage"
      title={model.get("name") ?? ""}
      buttons={appState?.inDemoMode ? null : { onEdit: edit }}
      trackingKey={`GroupDetailsPage-${model.url()}`}
      hasDemoBanner
    >
      {model.hasFeature(Group) && <GroupMembers group={model} fallback={<EmptyGroup onEdit={edit} />} />}
    </PageFrame>
  );
}

function openEditor(editSchema: Schema) {
  history.push("/app/groups/edit", { editSchema });
  // Keeps the spinner until the page for editing the group was rendered.
  return sleep(0);
}

function EmptyGroup({ onEdit }: { onEdit: () => void }) {
  const { emptyGroupMessage, editGroupButton } = useTexts(texts);
  return (
    <div style={styles.empty}>
      <p style={styles.message}>{emptyGroupMessage}</p>
      <Button theme="ghost" onTap={onEdit}>
        {editGroupButton}
      </Button>
    </div>
  );
}

const styles = prefixStyles({
  empty: { maxWidth: "15em", margin: "0.75em auto", padding: "0 0.75em", textAlign: "center" },
  message: { margin: "0 0 1em", lineHeight: "1.25em" },
});
