import { deviceControls } from "orvela_mobile/components/Controls";
import type { BusyCallbacks } from "orvela_mobile/components/Controls/ControlProps";
import type { Device } from "orvela_mobile/models/device";
import type { CatalogueEntry } from "./control";
import { createControls } from "./createControlsForModel";
import { SpeakerDetailControls } from "./Speaker/SpeakerDetailControls";
import { ThermostatDetailControls } from "./Thermostat/ThermostatDetailControls";
import { restWhileUnknown } from "./wrappers/restWhileUnknown";

type DetailsParts = {
  [Entry in (typeof deviceControls)[number] as Entry["name"]]?: Entry["Control"];
};

/** The controls that look different on a device's page than on a tile. They are loaded together with the page. */
const detailsParts: DetailsParts = {
  Speaker: SpeakerDetailControls,
  Thermostat: ThermostatDetailControls,
};

const detailedControls = deviceControls.map(
  (entry): CatalogueEntry => ({ ...entry, Control: detailsParts[entry.name] ?? entry.Control }),
);

/** Creates all controls for the page of a device. */
export function createDetailedControlsForDevice(device: Device, callbacks: BusyCallbacks) {
  const controls = createControls([device], { ...callbacks, isDetailed: true }, detailedControls);
  return controls.length > 0 ? restWhileUnknown(device, controls) : null;
}
