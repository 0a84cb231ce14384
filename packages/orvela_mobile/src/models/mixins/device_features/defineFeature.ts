import type { LinkRecord } from "orvela_mobile/framework/link";
import type { Device } from "orvela_mobile/models/device";
import { type AttributesOf, type Fields, readFields } from "orvela_mobile/models/fields";
import { FeatureState } from "./feature_state";

/** The part of a device's record for one feature: its name, its action links and its fields. */
export type FeatureRecord<Values extends object = object> = Values & {
  name: string;
  actions: Record<string, LinkRecord | undefined>;
};

/**
 * Something that a device can show or do. A device has the features that its latest record lists. After a check with
 * `device.hasFeature(Feature)`, TypeScript knows the feature's attributes and operations.
 */
export interface Feature<Attributes extends object = object, Operations extends object = object> {
  /** The name that the server uses for the feature. */
  readonly name: string;
  /** Whether the device keeps the feature's attributes if a later record doesn't contain them. */
  readonly keepsAttributes: boolean;
  /** Called once for each device that has the feature. */
  attachTo(device: Device): DeviceFeature<Attributes, Operations>;
}

/** A feature of a particular device. */
export interface DeviceFeature<Attributes extends object = object, Operations extends object = object> {
  readonly operations: Operations;
  /** Parses the feature's records from a reply and returns attributes for the device. */
  parse(records: FeatureRecord[]): Attributes;
  /** Called when the latest reply no longer lists the feature. */
  withdraw(): void;
}

interface FeatureDefinition<F extends Fields, Attributes extends object, Operations extends object> {
  fields?: F;
  attributes?(record: FeatureRecord<AttributesOf<F>>): Attributes;
  operations?(
    device: Device & WithAttributes<Attributes>,
    feature: FeatureState<AttributesOf<F>>,
  ): Operations;
  keepsAttributes?: boolean;
}

interface WithAttributes<Attributes extends object> {
  get<Name extends keyof Attributes>(name: Name): Attributes[Name];
  set(values: Partial<Attributes>): unknown;
  unset(name: keyof Attributes): unknown;
}

/** The type of a device that has a feature: `DeviceWith<typeof Thermostat>`. */
export type DeviceWith<F extends Feature> =
  F extends Feature<infer Attributes, infer Operations>
    ? Device & Operations & WithAttributes<Attributes>
    : never;

/**
 * Defines a feature. `fields` declares the fields of its record, and `attributes` converts them to attributes of the
 * device. `operations` is called once for each device, so its local variables exist as long as the device.
 * `feature.record` is always the latest record.
 */
export function defineFeature<
  F extends Fields = Record<never, never>,
  Attributes extends object = Record<never, never>,
  Operations extends object = Record<never, never>,
>(name: string, definition: FeatureDefinition<F, Attributes, Operations>): Feature<Attributes, Operations> {
  return {
    name,
    keepsAttributes: definition.keepsAttributes ?? false,
    attachTo(device) {
      const { fields = {} as F } = definition;
      const state = new FeatureState<AttributesOf<F>>(device, name);
      const operations = definition.operations?.(device as Device & WithAttributes<Attributes>, state);
      return {
        operations: forgettable(operations ?? ({} as Operations)),
        parse(records) {
          const attributes = {} as Attributes;
          for (const record of records) {
            const known = state.applyRecord(readFields(record, fields));
            fillIn(attributes, definition.attributes?.(known));
          }
          return attributes;
        },
        withdraw: () => state.withdraw(),
      };
    },
  };
}

/** Copies `values` to `attributes`. Undefined values don't overwrite existing attributes. */
export function fillIn(attributes: object, values: object = {}): void {
  const told = Object.entries(values).filter(([name, value]) => value != null || !(name in attributes));
  Object.assign(attributes, Object.fromEntries(told));
}

/**
 * Prevents unhandled rejections, so that controls can ignore the promises of operations. Failures have already been
 * shown to the user.
 */
function forgettable<Operations extends object>(operations: Operations): Operations {
  const entries = Object.entries(operations).map(([name, operation]) => [
    name,
    (...args: unknown[]) => {
      const result = operation(...args);
      if (result instanceof Promise) result.catch(() => {});
      return result;
    },
  ]);
  return Object.fromEntries(entries);
}
