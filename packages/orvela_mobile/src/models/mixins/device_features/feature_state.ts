import { pickBy } from "es-toolkit";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import type { Device, DeviceActionOptions } from "orvela_mobile/models/device";
import type { FeatureRecord } from "./defineFeature";
import { LatestChange } from "./latest_change";

interface PerformOptions extends DeviceActionOptions {
  /** What the person is told has failed when the server offers no such action. */
  otherwise?: string;
  /** Listed among the events of the demo building after success. */
  demoEvent?: string;
}

/** One feature of one device: its latest record and the way to its actions. */
export class FeatureState<Fields extends object = object> {
  record: FeatureRecord<Fields>;

  private readonly latestChange: LatestChange;
  private listener: ((record: FeatureRecord<Fields>) => void) | undefined;

  constructor(
    private readonly device: Device,
    name: string,
  ) {
    this.latestChange = new LatestChange(device);
    this.record = { name, actions: {} } as FeatureRecord<Fields>;
  }

  hasAction(name: string): boolean {
    return Boolean(this.record.actions[name]);
  }

  /** Follows an action link. Rejects, and sends nothing, when the server doesn't offer the action. */
  async perform(
    action: string,
    data: object = {},
    { otherwise, demoEvent, ...options }: PerformOptions = {},
  ): Promise<unknown> {
    const link = this.record.actions[action];
    if (!link) throw new Error(otherwise ?? this.missing(action));
    const result = await this.device.executeDeviceAction(link, data, options);
    if (demoEvent) Dispatch("DEMO_MODE_EVENT", this.device, demoEvent);
    return result;
  }

  /**
   * As `perform`, for an action that sets what a finger changes quickly. The device shows the new `attributes` at once,
   * and of several changes the latest wins.
   */
  performLatest(
    action: string,
    data: object,
    attributes: Record<string, unknown>,
    options: PerformOptions = {},
  ): Promise<unknown> {
    const send = (latest: object) => this.perform(action, latest, options);
    const takesReply = options.updateModelWithResponse !== false;
    return this.latestChange.make({ data, attributes, send, takesReply });
  }

  /** Runs for each record of the feature that a reply brings, before the device's attributes change. */
  onRecord(listener: (record: FeatureRecord<Fields>) => void): void {
    this.listener = listener;
  }

  take(record: FeatureRecord<Fields>): void {
    // The server leaves the actions out when there are none, or says null for one that it doesn't offer.
    this.record = { ...record, actions: pickBy(record.actions ?? {}, isPlainMap) };
    this.listener?.(this.record);
  }

  /** A screen may still hold the device when it loses the feature: then its actions reject. */
  withdraw(): void {
    this.record = { ...this.record, actions: {} };
  }

  private missing(action: string): string {
    const verb = action.replaceAll("_", " ");
    return `Attempted to ${verb} a device whose ${this.record.name} feature had no ${action} action`;
  }
}
