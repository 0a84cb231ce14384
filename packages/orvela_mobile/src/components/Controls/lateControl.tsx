import { LateModule, useLateModule } from "ov-components/utils/useLateModule";
import type { FunctionComponent } from "react";
import type { ControlProps } from "./ControlProps";
import { type CatalogueEntry, control, type DeviceWithAll, type Features } from "./control";

type LateControls = typeof import("./lateControls");

/** The names of the controls that can be shown for any device with the features `Needed`. */
type NamesFor<Needed extends Features> = {
  [Name in keyof LateControls]: LateControls[Name] extends FunctionComponent<
    ControlProps<DeviceWithAll<Needed>>
  >
    ? Name
    : never;
}[keyof LateControls];

const lateControls = new LateModule(() => import("./lateControls"));

/**
 * Defines a control that is only shown for devices with certain features. Its component in `lateControls` is loaded
 * on demand.
 */
export function lateControl<const Needed extends Features, Name extends NamesFor<Needed>>(
  name: Name,
  features: Needed,
  isFor?: (device: DeviceWithAll<Needed>) => boolean,
): CatalogueEntry<Name, DeviceWithAll<Needed>> {
  const draw = (props: ControlProps<DeviceWithAll<Needed>>) => {
    const Control = useLateModule(lateControls)?.[name] as FunctionComponent<typeof props> | undefined;
    return Control && <Control {...props} />;
  };
  return control(name, features, draw, isFor);
}
