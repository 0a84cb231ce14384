import { deviceControls } from "orvela_mobile/components/Controls";
import { ActivateAutomation } from "orvela_mobile/components/Controls/ActivateAutomation";
import type { BusyCallbacks, ControlProps } from "orvela_mobile/components/Controls/ControlProps";
import type { Automation } from "orvela_mobile/models/automation";
import type { Device } from "orvela_mobile/models/device";
import type { Location } from "orvela_mobile/models/location";
import type { FunctionComponent } from "react";
import type { CatalogueEntry } from "./control";
import { restWhileUnknown } from "./wrappers/restWhileUnknown";

/** Creates the control for a device's tile, which has space for only one. */
export function createTileControlsForDevice(device: Device, callbacks: BusyCallbacks) {
  const [control = null] = createControls([device], { ...callbacks, isDetailed: false });
  return restWhileUnknown(device, control);
}

export function createTileControlForAutomation(automation: Automation, callbacks: BusyCallbacks) {
  return <ActivateAutomation model={automation} isDetailed={false} {...callbacks} />;
}

export function createDetailedControlForAutomation(automation: Automation, callbacks: BusyCallbacks) {
  return <ActivateAutomation model={automation} isDetailed {...callbacks} />;
}

/**
 * Returns a control if the building has a thermostat or an alarm, otherwise null. The building's tile doesn't show the
 * control and only checks whether there is one.
 */
export function createTileControlsForBuilding(building: Location, callbacks: BusyCallbacks = idle) {
  const entries = deviceControls.filter(
    ({ name }: CatalogueEntry) => name === "Alarm" || name === "Thermostat",
  );
  return (
    createControls([...building.get("devices")], { ...callbacks, isDetailed: false }, entries)[0] ?? null
  );
}

const idle: BusyCallbacks = { showSpinner() {}, hideSpinner() {} };

/** Creates all controls of the given devices. The controls of each device are in the order of `entries`. */
export function createControls(
  devices: Device[],
  props: Omit<ControlProps, "model">,
  entries: readonly CatalogueEntry[] = deviceControls,
) {
  return devices
    .flatMap((model) => entries.filter(({ isFor }) => isFor(model)).map((entry) => ({ ...entry, model })))
    .map(({ name, Control, model }, position) => {
      const AnyControl = Control as FunctionComponent<ControlProps>;
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: several devices may have the same control
        <AnyControl key={`${name}-${position}`} model={model} {...props} />
      );
    });
}
