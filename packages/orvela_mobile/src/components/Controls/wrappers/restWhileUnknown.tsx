import type { Device } from "orvela_mobile/models/device";
import { outOfReach } from "ov-components/utils/outOfReach";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";

/** Disables a control while the state of its device is unknown, since its buttons could have the wrong effect. */
export function restWhileUnknown(device: Device, control: ReactNode) {
  if (!control || !device.get("isStateUnknown")) return control;
  return (
    <div {...outOfReach(true)} style={styles.resting}>
      {control}
    </div>
  );
}

const styles = prefixStyles({
  resting: { opacity: 0.4, pointerEvents: "none" },
});
