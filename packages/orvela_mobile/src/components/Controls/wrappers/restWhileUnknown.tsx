import type { Device } from "orvela_mobile/models/device";
import { outOfReach } from "ov-components/utils/outOfReach";
import { prefixStyles } from "ov-components/utils/prefixStyles";
import type { ReactNode } from "react";
import { ButtonPlace } from "../useAim";

/** Disables a control while the state of its device is unknown, since its buttons could have the wrong effect. */
export function restWhileUnknown(device: Device, control: ReactNode) {
  if (!control) return control;
  const resting = device.get("isStateUnknown") && (
    <div {...outOfReach(true)} style={styles.resting}>
      {control}
    </div>
  );
  // The buttons are mounted anew when `resting` appears or disappears. `ButtonPlace` stays and remembers their texts.
  return <ButtonPlace>{resting || control}</ButtonPlace>;
}

const styles = prefixStyles({
  resting: { opacity: 0.4, pointerEvents: "none" },
});
