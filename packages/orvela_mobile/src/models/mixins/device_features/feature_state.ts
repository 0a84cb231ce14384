import { once, pickBy } from "es-toolkit";
import { watchForEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import { LatestReadings } from "orvela_mobile/framework/reading";
import type { Wish } from "orvela_mobile/framework/synced_model";
import type { Device, DeviceActionOptions } from "orvela_mobile/models/device";
import type { FeatureRecord } from "./defineFeature";

/**
 * How long an action waits for the device's current state, in milliseconds. After that the action is sent anyway,
 * since the user must be able to close a valve.
 */
const LONGEST_READING = 3000;

interface PerformOptions extends DeviceActionOptions {
  /** The error message if the device doesn't have this action. */
  otherwise?: string;
  /** In the demo, the text of the event that is added after success. */
  demoEvent?: string;
}

interface UnsentChange {
  data: object;
  wish: Wish<object>;
  done: Promise<unknown>;
}

/** A feature of a device: its latest record and functions to perform its actions. */
export class FeatureState<Fields extends object = object> {
  record: FeatureRecord<Fields>;

  /** The changes that `performLatest` hasn't sent yet, by the name of their action. */
  private readonly unsent = new Map<string, UnsentChange>();
  private readonly readings = new LatestReadings();
  private listener: ((record: FeatureRecord<Fields>) => void) | undefined;

  constructor(
    private readonly device: Device,
    name: string,
  ) {
    this.record = { name, actions: {} } as FeatureRecord<Fields>;
  }

  hasAction(name: string): boolean {
    return Boolean(this.record.actions[name]);
  }

  /**
   * Performs an action of the feature by a request to the server. Rejects without a request if the device doesn't
   * have this action.
   */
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
   * Performs an action that switches between two states, such as opening and closing a gate. Fetches the device
   * first, since another user may have switched it, and sends nothing if the device is already in the wanted state.
   * If the app is paused meanwhile, the action is sent at once.
   */
  async flip(action: string, isGranted: () => boolean, options?: PerformOptions): Promise<void> {
    if (!this.hasAction(action)) await this.perform(action, {}, options);
    const isRunOver = watchForEndOfRun();
    await new Promise((resolve) => {
      const goOn = once(() => {
        const isWanted = edit.end() && !isGranted();
        resolve(isWanted ? this.perform(action, {}, { ...options, isGranted }) : undefined);
      });
      const edit = this.device.outbox.beginEdit(goOn);
      this.device.fetch({ quiet: true, timeout: LONGEST_READING }).then(goOn, goOn);
    });
    // Fetches the device again, since a gate may still be moving, and another phone may have sent the same action at
    // the same time.
    if (!isRunOver()) this.device.fetch({ quiet: true });
  }

  /**
   * Performs an action with a value that changes quickly, such as a setpoint or a volume. The app shows the new
   * `attributes` at once. While an earlier request is under way, all further calls for the same action are merged
   * into a single request.
   */
  performLatest(
    action: string,
    data: object,
    attributes: Record<string, unknown>,
    options: PerformOptions = {},
  ): Promise<unknown> {
    if (!this.hasAction(action)) return this.perform(action, data, options);
    const earlier = this.unsent.get(action);
    if (earlier) {
      Object.assign(earlier.data, data);
      earlier.wish.add(attributes);
      return earlier.done;
    }
    const unsent: UnsentChange = {
      data: { ...data },
      wish: this.device.wish(attributes),
      done: Promise.resolve(),
    };
    const getLatestData = () => {
      this.unsent.delete(action);
      return unsent.data;
    };
    this.unsent.set(action, unsent);
    unsent.done = this.perform(action, data, { ...options, wish: unsent.wish, getLatestData });
    return unsent.done;
  }

  /** Calls `listener` with each new record of the feature, before the device's attributes change. */
  onRecord(listener: (record: FeatureRecord<Fields>) => void): void {
    this.listener = listener;
  }

  /** Stores a record unless a newer one is known. Returns the record without the actions that the app can't use. */
  applyRecord(record: FeatureRecord<Fields>): FeatureRecord<Fields> {
    // Removes actions that aren't available, for which the server sends null. The record may also have no `actions`.
    const next = { ...record, actions: pickBy(record.actions ?? {}, isPlainMap) };
    // Passes `true`, so that an outdated record doesn't cause another request. Outdated attributes of the device
    // already cause one.
    if (this.readings.admit("record", true)) {
      this.record = next;
      this.listener?.(next);
    }
    return next;
  }

  /**
   * Removes all actions when the device has lost the feature. If a screen performs an action afterwards, the promise
   * rejects.
   */
  withdraw(): void {
    this.record = { ...this.record, actions: {} };
  }

  private missing(action: string): string {
    const verb = action.replaceAll("_", " ");
    return `Attempted to ${verb} a device whose ${this.record.name} feature had no ${action} action`;
  }
}
