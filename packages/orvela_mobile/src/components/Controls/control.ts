import type { ControlProps } from "orvela_mobile/components/Controls/ControlProps";
import type { Device } from "orvela_mobile/models/device";
import type { DeviceWith, Feature } from "orvela_mobile/models/mixins/device_features/defineFeature";
import type { FunctionComponent } from "react";

/** A control and a function that tells which devices have it. */
export interface CatalogueEntry<Name extends string = string, Model extends Device = never> {
  name: Name;
  Control: FunctionComponent<ControlProps<Model>>;
  isFor: (device: Device) => boolean;
}

/** The features that a control needs. */
export type Features = Feature | readonly Feature[];

export type DeviceWithAll<Needed extends Features> = Needed extends Feature
  ? DeviceWith<Needed>
  : Needed extends readonly [infer First extends Feature, ...infer Others extends readonly Feature[]]
    ? DeviceWith<First> & DeviceWithAll<Others>
    : Device;

/**
 * Defines a control that is only shown for devices with certain features. Its prop `model` has the type of such a
 * device.
 */
export function control<Name extends string, const Needed extends Features>(
  name: Name,
  features: Needed,
  Control: FunctionComponent<ControlProps<DeviceWithAll<Needed>>>,
  isFor: (device: DeviceWithAll<Needed>) => boolean = () => true,
): CatalogueEntry<Name, DeviceWithAll<Needed>> {
  const needed = [features].flat() as Feature[];
  return {
    name,
    Control,
    isFor: (device) =>
      needed.every((feature) => device.hasFeature(feature)) && isFor(device as DeviceWithAll<Needed>),
  };
}
