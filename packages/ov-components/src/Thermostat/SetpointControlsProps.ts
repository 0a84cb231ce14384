import type { StylesObject } from "ov-components/utils/prefixStyles";
import type { SetpointLimits, SetpointPair } from "./setpoints";

/** The id of the live region that reads out the setpoints. The buttons refer to it by `aria-controls`. */
export const LIVE_REGION_ID = "ov-components_ThermostatSetpoints_values";

/** The props that `ThermostatSetpoints` passes to its controls, residential or commercial. */
export interface SetpointControlsProps extends SetpointPair, SetpointLimits {
  setpointIncrement?: number;
  onHeatValue: (value: number) => void;
  onCoolValue: (value: number) => void;
  /**
   * Called when an edit begins at one of the controls, with a function that ends the edit at once. The edits of two
   * controls may overlap.
   */
  onChangesStarted: (finish: () => void) => void;
  onChangesEnd: () => void;
  changeBufferMs: number;
  valueStyle: StylesObject;
  /** Whether the live region is rendered, so that the buttons can refer to it by `aria-controls`. */
  hasAriaControls: boolean;
}
