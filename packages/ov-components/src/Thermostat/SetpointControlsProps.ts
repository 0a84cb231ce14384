import type { StylesObject } from "ov-components/utils/prefixStyles";
import type { SetpointLimits, SetpointPair } from "./setpoints";

/** The region that reads out the pair; the buttons name it as what they control. */
export const LIVE_REGION_ID = "ov-components_ThermostatSetpoints_values";

/** What the editor of a pair gives the controls that it shows, of either look. */
export interface SetpointControlsProps extends SetpointPair, SetpointLimits {
  setpointIncrement?: number;
  onHeatValue: (value: number) => void;
  onCoolValue: (value: number) => void;
  /** Both come once for each control that is in use, so two of them may overlap. */
  onChangesStarted: (finish: () => void) => void;
  onChangesEnd: () => void;
  changeBufferMs: number;
  valueStyle: StylesObject;
  /** Whether the live region is there. */
  hasAriaControls: boolean;
}
