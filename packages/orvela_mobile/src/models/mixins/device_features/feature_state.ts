import { once, pickBy } from "es-toolkit";
import { watchForEndOfRun } from "orvela_mobile/endRun";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import type { Wish } from "orvela_mobile/framework/plain_model";
import { LatestWords } from "orvela_mobile/framework/reading";
import type { Device, DeviceActionOptions } from "orvela_mobile/models/device";
import { sleep } from "ov-components/utils/sleep";
import type { FeatureRecord } from "./defineFeature";

/** In milliseconds: a silent service must not keep anybody from closing a valve. */
const LONGEST_READING = 3000;
/** In milliseconds. Whoever isn't sure that a tap has counted taps again, and by then the button may offer the way back. */
const SHORTEST_FLIP = 1000;

interface PerformOptions extends DeviceActionOptions {
  /** What the person is told has failed when the server offers no such action. */
  otherwise?: string;
  /** Listed among the events of the demo building after success. */
  demoEvent?: string;
}

interface UnsentChange {
  data: object;
  wish: Wish<object>;
  done: Promise<unknown>;
}

/** One feature of one device: its latest record and the way to its actions. */
export class FeatureState<Fields extends object = object> {
  record: FeatureRecord<Fields>;

  /** By action, the quick changes that haven't left yet. */
  private readonly unsent = new Map<string, UnsentChange>();
  private readonly words = new LatestWords();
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
   * As `perform`, for an action that turns either state into the other. The screen may be older than what somebody else has
   * done: the device is read first, and left alone if it is as wanted by then. Whoever puts the phone away doesn't wait for that.
   */
  async flip(action: string, isGranted: () => boolean, options?: PerformOptions): Promise<void> {
    if (!this.hasAction(action)) await this.perform(action, {}, options);
    const isRunOver = watchForEndOfRun();
    const rest = sleep(SHORTEST_FLIP);
    await new Promise((resolve) => {
      const goOn = once(() => {
        const isWanted = edit.end() && !isGranted();
        resolve(isWanted ? this.perform(action, {}, { ...options, isGranted }) : undefined);
      });
      const edit = this.device.outbox.beginEdit(goOn);
      this.device.fetch({ quiet: true, timeout: LONGEST_READING }).then(goOn, goOn);
    });
    await rest;
    // A gate may still be on its way. What another phone has sent at the same moment has turned the device back.
    if (!isRunOver()) this.device.fetch({ quiet: true });
  }

  /**
   * As `perform`, for what a finger changes quickly: setpoints, a level, a volume. The device shows the new `attributes` at
   * once. Of the changes that wait for their turn each action goes once, with the latest of each value.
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

  /** Runs for each record of the feature that a reply brings, before the device's attributes change. */
  onRecord(listener: (record: FeatureRecord<Fields>) => void): void {
    this.listener = listener;
  }

  /** Gives what the record says, whether it is the latest or not. */
  take(record: FeatureRecord<Fields>): FeatureRecord<Fields> {
    // The server leaves the actions out when there are none, or says null for one that it doesn't offer.
    const next = { ...record, actions: pickBy(record.actions ?? {}, isPlainMap) };
    // Whether it says anything new is judged by the device's attributes.
    if (this.words.admit("record", true)) {
      this.record = next;
      this.listener?.(next);
    }
    return next;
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
