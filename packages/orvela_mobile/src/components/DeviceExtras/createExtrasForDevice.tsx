import type { BusyCallbacks } from "orvela_mobile/components/Controls/ControlProps";
import { control } from "orvela_mobile/components/Controls/control";
import { createControls } from "orvela_mobile/components/Controls/createControlsForModel";
import type { Device } from "orvela_mobile/models/device";
import * as features from "orvela_mobile/models/mixins/device_features";
import { AccessCodeExtra } from "./AccessCodeExtra";
import { AutomateMeExtra } from "./AutomateMeExtra";
import { ColoredBulbExtra } from "./ColoredBulbExtra";
import { HomeControllerExtra } from "./HomeControllerExtra";
import { SensorExtra } from "./SensorExtra";
import { SenvaroExtra } from "./SenvaroExtra";
import { SolarPanelExtra } from "./SolarPanelExtra";
import { SpeakerExtra } from "./SpeakerExtra";
import { SprinklerExtra } from "./SprinklerExtra";
import { StreamableExtra } from "./StreamableExtra";
import { VantorGenericInputExtra } from "./VantorGenericInputExtra";
import { VantorOccupancyModeExtra } from "./VantorOccupancyModeExtra";

/** The additional sections of a device's page, in the order in which the page shows them. */
const extras = [
  control("AutomateMeExtra", [], AutomateMeExtra, (device) => device.canBeAutomated()),
  control("HomeControllerExtra", features.ButtonPad, HomeControllerExtra),
  control("AccessCodeExtra", features.AccessCode, AccessCodeExtra, (device) =>
    [features.LockLock, features.UnlockLock, features.ActivateLock].some((lock) => device.hasFeature(lock)),
  ),
  control("SolarPanelExtra", features.SolarPanel, SolarPanelExtra),
  control("SpeakerExtra", features.Speaker, SpeakerExtra),
  control("SprinklerExtra", features.Sprinkler, SprinklerExtra),
  control("StreamableExtra", features.Streamable, StreamableExtra),
  control("ColoredBulbExtra", [features.Colored, features.Dimmer], ColoredBulbExtra),
  control("SensorExtra", features.Sensor, SensorExtra),
  control("VantorOccupancyModeExtra", features.VantorOccupancyMode, VantorOccupancyModeExtra),
  control("SenvaroExtra", features.Senvaro, SenvaroExtra),
  control("VantorGenericInputExtra", [], VantorGenericInputExtra),
];

/** Creates the additional sections of a device's page, which follow below the controls. */
export const createExtrasForDevice = (device: Device, callbacks: BusyCallbacks) =>
  createControls([device], { ...callbacks, isDetailed: true }, extras);
