import { deviceControls } from "orvela_mobile/components/Controls";
import type { BusyCallbacks } from "orvela_mobile/components/Controls/ControlProps";
import type { Device } from "orvela_mobile/models/device";
import type { CatalogueEntry } from "./control";
import { createControls } from "./createControlsForModel";
import { SpeakerDetailControls } from "./Speaker/SpeakerDetailControls";
import { ThermostatDetailControls } from "./Thermostat/ThermostatDetailControls";
import { restWhileUnread } from "./wrappers/restWhileUnread";

type DetailsParts = {
  [Entry in (typeof deviceControls)[number] as Entry["name"]]?: Entry["Control"];
};

/** What takes a control's place on a page of its own. It loads with that page, not at the start. */
const detailsParts: DetailsParts = {
  Speaker: SpeakerDetailControls,
  Thermostat: ThermostatDetailControls,
};

const detailedControls = deviceControls.map(
  (entry): CatalogueEntry => ({ ...entry, Control: detailsParts[entry.name] ?? entry.Control }),
);

/** All controls of a device, for its details page. */
export function createDetailedControlsForDevice(device: Device, callbacks: BusyCallbacks) {
  const controls = createControls([device], { ...callbacks, isDetailed: true }, detailedControls);
  return controls.length > 0 ? restWhileUnread(device, controls) : null;
}
