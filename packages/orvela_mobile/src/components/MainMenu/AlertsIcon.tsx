import { useStore } from "orvela_mobile/flux_like/hooks";
import { Badge } from "ov-components/Badge";
import { useColors } from "ov-components/ColorsProvider";
import { IconWarning } from "ov-components/Icons";

/** The menu's icon for alerts, with a dot if there are unacknowledged ones. */
export function AlertsIcon() {
  const { RED } = useColors();
  if (!useStore("showAlertsBadge")) return <IconWarning />;
  return (
    <span style={{ position: "relative" }}>
      <IconWarning />
      <Badge style={{ width: 12, height: 12, backgroundColor: RED }} />
    </span>
  );
}
