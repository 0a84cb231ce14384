import { Page } from "orvela_mobile/components/Page";
import { ScrollableArea } from "orvela_mobile/components/Scrollable/ScrollableArea";
import type { Device } from "orvela_mobile/models/device";
import { Camera, Group } from "orvela_mobile/models/mixins/device_features";
import { useIsLargeAppLayout } from "ov-components/AppContainerBreakpointProvider";
import { Theme } from "ov-components/Theme";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import { DisconnectedTile, LiveTile } from "./LiveTile";
import { WideTopBar } from "./WideTopBar";

/** The live pictures of a group of cameras, side by side. */
export function MultiVideoFeedPage({ group }: { group: Device }) {
  const isLargeAppLayout = useIsLargeAppLayout();
  const members = group.hasFeature(Group) ? [...group.getGroupMembers()] : [];
  return (
    // Uses a background colour that is black in dark mode too.
    <Page name="MultiVideoFeedPage" fullyLoaded ignoreSafeArea backgroundColor={Theme.DIMMING}>
      <WideTopBar title={group.get("name")} />
      <ScrollableArea ignoreShadowSafeArea style={isLargeAppLayout ? styles.row : undefined}>
        {members.map((member) =>
          member.hasFeature(Camera) && member.isConnected() ? (
            <LiveTile key={member.url()} camera={member} />
          ) : (
            <DisconnectedTile key={member.url()} name={member.get("name")} />
          ),
        )}
      </ScrollableArea>
    </Page>
  );
}

const styles = prefixStyles({
  row: { display: "flex", flexWrap: "wrap", alignContent: "flex-start", flex: "0 1 auto" },
});
