import type { LinkRecord } from "orvela_mobile/framework/link";
import type { Device } from "orvela_mobile/models/device";
import { type Fields, readFields, type Told } from "orvela_mobile/models/fields";
import { FeatureState } from "./feature_state";

/** What a device record says about one feature: its name, its action links and its own fields. */
export type FeatureRecord<Values extends object = object> = Values & {
  name: string;
  actions: Record<string, LinkRecord | undefined>;
};

/**
 * Something that a device can show or do. A device takes on the features that its latest record lists;
 * `device.hasFeature(Feature)` tells, and from then on the compiler knows what the feature brings.
 */
export interface Feature<Attributes extends object = object, Operations extends object = object> {
  /** The name that the server gives it. */
  readonly name: string;
  /** Attributes stay when a later record leaves them out. */
  readonly keepsAttributes: boolean;
  /** Called once for each device that has the feature. */
  attachTo(device: Device): DeviceFeature<Attributes, Operations>;
}

/** A feature as one device has it. */
export interface DeviceFeature<Attributes extends object = object, Operations extends object = object> {
  readonly operations: Operations;
  /** Takes the feature's records from a reply and gives the device's attributes. */
  parse(records: FeatureRecord[]): Attributes;
  /** The latest reply no longer lists the feature. */
  withdraw(): void;
}

interface FeatureDefinition<F extends Fields, Attributes extends object, Operations extends object> {
  fields?: F;
  attributes?(record: FeatureRecord<Told<F>>): Attributes;
  operations?(device: Device & WithAttributes<Attributes>, feature: FeatureState<Told<F>>): Operations;
  keepsAttributes?: boolean;
}

interface WithAttributes<Attributes extends object> {
  get<Name extends keyof Attributes>(name: Name): Attributes[Name];
  set(values: Partial<Attributes>): unknown;
  unset(name: keyof Attributes): unknown;
}

/** A device that is known to have a feature: `DeviceWith<typeof Thermostat>`. */
export type DeviceWith<F extends Feature> =
  F extends Feature<infer Attributes, infer Operations>
    ? Device & Operations & WithAttributes<Attributes>
    : never;

/**
 * `fields` says what the feature's record tells, `attributes` what the device's attributes take from it. `operations` is called
 * once for each device, so what it keeps in its variables lives as long as the device; `feature.record` is
 * always the latest record.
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
      const state = new FeatureState<Told<F>>(device, name);
      const operations = definition.operations?.(device as Device & WithAttributes<Attributes>, state);
      return {
        operations: forgettable(operations ?? ({} as Operations)),
        parse(records) {
          const attributes = {} as Attributes;
          for (const record of records) {
            const known = state.take(readFields(record, fields));
            fillIn(attributes, definition.attributes?.(known));
          }
          return attributes;
        },
        withdraw: () => state.withdraw(),
      };
    },
  };
}

/** What a record doesn't tell leaves the word of another one alone. */
export function fillIn(attributes: object, values: object = {}): void {
  const told = Object.entries(values).filter(([name, value]) => value != null || !(name in attributes));
  Object.assign(attributes, Object.fromEntries(told));
}

/** Many controls start an operation and leave it: its failure has been shown and needs no second report. */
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
