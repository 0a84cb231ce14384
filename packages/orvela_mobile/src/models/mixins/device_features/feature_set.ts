import { LatestReadings } from "orvela_mobile/framework/reading";
import type { Device } from "orvela_mobile/models/device";
import { type DeviceFeature, type Feature, type FeatureRecord, fillIn } from "./defineFeature";
import * as features from "./index";

const featuresByName = new Map<string, Feature>(
  Object.values(features).map((feature) => [feature.name, feature]),
);

/** The current features of a device. */
export class FeatureSet {
  private readonly attached = new Map<Feature, DeviceFeature>();
  private applied = new Set<Feature>();
  private attributeNames = new Set<string>();
  private readonly readings = new LatestReadings();

  constructor(private readonly device: Device) {}

  has(feature: Feature): boolean {
    return this.applied.has(feature);
  }

  /**
   * Updates the features from a device's record. Ignores features that the app doesn't know. Returns the device's new
   * attributes, with undefined for attributes that no longer exist.
   */
  parse(records: FeatureRecord[]): Record<string, unknown> {
    const applied = new Set<Feature>();
    for (const { name } of records) {
      const feature = featuresByName.get(name);
      if (feature) applied.add(feature);
    }
    // An outdated record is only used if it lists the same features as the latest one.
    const isSame = applied.size === this.applied.size && [...applied].every((feature) => this.has(feature));
    if (!this.readings.admit("features", isSame) && !isSame) return {};
    for (const feature of this.applied) {
      if (!applied.has(feature)) this.attached.get(feature)?.withdraw();
    }
    this.applied = applied;

    const attributes: Record<string, unknown> = {};
    for (const name of this.attributeNames) attributes[name] = undefined;
    this.attributeNames = new Set();
    for (const feature of applied) {
      const attached = this.attach(feature);
      const given = attached.parse(records.filter(({ name }) => name === feature.name));
      fillIn(attributes, given);
      Object.assign(this.device, attached.operations);
      if (feature.keepsAttributes) continue;
      for (const name of Object.keys(given)) this.attributeNames.add(name);
    }
    return attributes;
  }

  private attach(feature: Feature): DeviceFeature {
    let attached = this.attached.get(feature);
    if (!attached) {
      attached = feature.attachTo(this.device);
      this.attached.set(feature, attached);
    }
    return attached;
  }
}
