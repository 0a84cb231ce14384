import { useTileItems } from "orvela_mobile/components/Dashboard/useTileItems";
import { TileList } from "orvela_mobile/components/TileList";
import { useChanges } from "orvela_mobile/flux_like/hooks";
import type { Group } from "orvela_mobile/models/mixins/device_features";
import type { DeviceWith } from "orvela_mobile/models/mixins/device_features/defineFeature";
import type { ReactNode } from "react";

interface GroupMembersProps {
  group: DeviceWith<typeof Group>;
  /** Shown if the group has no members. */
  fallback?: ReactNode;
}

/** The tiles of the members of a group. */
export function GroupMembers({ group, fallback }: GroupMembersProps) {
  const members = group.getGroupMembers();
  useChanges(members, "reset", "sort", "update");
  const tileItems = useTileItems(members);
  return members.length > 0 ? <TileList collection={tileItems} /> : fallback;
}
