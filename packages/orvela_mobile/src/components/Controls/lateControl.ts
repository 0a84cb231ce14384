import { once } from "es-toolkit";
import { type FunctionComponent, lazy } from "react";
import type { ControlProps } from "./ControlProps";
import { type CatalogueEntry, control, type DeviceWithAll, type Features } from "./control";

type LateControls = typeof import("./lateControls");

/** Those that can rely on the features. */
type NamesFor<Needed extends Features> = {
  [Name in keyof LateControls]: LateControls[Name] extends FunctionComponent<
    ControlProps<DeviceWithAll<Needed>>
  >
    ? Name
    : never;
}[keyof LateControls];

const loadControls = once(() => import("./lateControls"));

/** As `control`, for one of `lateControls`. */
export function lateControl<const Needed extends Features, Name extends NamesFor<Needed>>(
  name: Name,
  features: Needed,
  isFor?: (device: DeviceWithAll<Needed>) => boolean,
): CatalogueEntry<Name, DeviceWithAll<Needed>> {
  const load = async () => {
    const controls = (await loadControls()) as Record<string, unknown>;
    return { default: controls[name] as FunctionComponent<ControlProps<DeviceWithAll<Needed>>> };
  };
  return control(name, features, lazy(load), isFor);
}
