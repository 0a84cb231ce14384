import { upperFirst } from "es-toolkit";
import { watchForEndOfRun } from "orvela_mobile/endRun";
import { isPlainMap } from "orvela_mobile/framework/deep_equal";
import type { Link, LinkRecord } from "orvela_mobile/framework/link";
import { unwrapReply } from "orvela_mobile/framework/resource";
import { RequestHandle } from "orvela_mobile/http/request";
import { PromiseRetrier } from "orvela_mobile/PromiseRetrier";
import type { PromiseWithAbort } from "orvela_mobile/PromiseWithAbort";
import { getTexts } from "ov-components/Locales/getTexts";
import { device as texts } from "ov-components/Locales/sections/orvela_mobile/models/device";
import { sleep } from "ov-components/utils/sleep";
import { BaseCollection } from "./base_collection";
import { BaseModel } from "./base_model";
import type { DeviceList } from "./device_list";
import { flag, icon, number, oneOf, type Told, text } from "./fields";
import { type FollowLinkOptions, followLink } from "./followLink";
import { automatable } from "./mixins/automatable";
import { Group, SolarPanel, Sprinkler } from "./mixins/device_features";
import { adaptOlderRecord, olderFields } from "./mixins/device_features/adaptOlderRecord";
import {
  type DeviceWith,
  type Feature,
  type FeatureRecord,
  fillIn,
} from "./mixins/device_features/defineFeature";
import { FeatureSet } from "./mixins/device_features/feature_set";
import { inputSensors } from "./mixins/device_features/vantor";
import { editable } from "./mixins/editable";
import { Setting } from "./setting";

/** Icons as the server names them. */
export type ServerIcon = string | { name: string; modifiers?: string[] } | ServerIcon[];

/** What any device may tell; the rest comes with its features. */
const fields = {
  ...olderFields,
  name: text,
  /** Such as "vvk_thermostat", "switch" or "group". */
  type: text,
  icon,
  status: text,
  status_secondary: text,
  status_tertiary: text,
  status_icon: icon,
  temperature_scale: oneOf("c", "f"),
  generic_input_sensors: inputSensors,
  battery_level: number,
  /** A fraction of full speed. */
  compressor_speed: number,
  standby_mode: flag,
  name_editable: flag,
};

export interface DeviceAttributes extends Told<typeof fields> {
  id?: string;
  imageSrc?: string | null;
  filterEventsUrl?: string;
  /** An action may have changed it, and it couldn't be read since. */
  isUnread?: boolean;
  settings: BaseCollection<Setting>;
  /** The zones of a "vvk_thermostat". */
  zones?: { id: number; _links: { self: { href: string } } }[];
}

interface DeviceRecord extends Partial<DeviceAttributes> {
  features?: FeatureRecord[];
}

/** The data is an argument of its own. */
export type DeviceActionOptions = Omit<FollowLinkOptions, "data">;

/**
 * A device of a building, or a group of devices. What it shows and does depends on the features that the
 * server lists for it: ask with `hasFeature`.
 */
export class Device extends automatable(editable(BaseModel))<DeviceAttributes> {
  static override fields = fields;
  static override nestedCollections = { settings: { collection: BaseCollection, model: Setting } };
  static override validations = { name: { required: true, label: () => getTexts(texts).name } };

  declare private features?: FeatureSet;

  /** The group that holds this device. */
  get parentGroup(): Device | undefined {
    const groups = [...this.holders].map((list) => (list as DeviceList).group);
    return groups.find((group) => group && !group.isGone());
  }

  /** A device that the server no longer knows leaves its lists. */
  override fetchWithDetails(options?: object): PromiseWithAbort<unknown> {
    const reply = super.fetchWithDetails(options);
    reply.catch((failure) => {
      if (!(failure instanceof RequestHandle) || failure.status !== 404) return;
      if (failure.options.url === this.url()) for (const list of this.holders) list.remove(this);
    });
    return reply;
  }

  override onParse(reply: unknown): Partial<DeviceAttributes> {
    // Some actions answer with a message only, which says nothing about the device.
    if (!isDeviceRecord(unwrapReply(reply))) return {};
    const record: DeviceRecord = super.onParse(reply);
    if (!record.features && !record.type) return record;
    this.features ??= new FeatureSet(this);
    // Some features tell more than attributes, such as the humidity: kept as they came, they show that it has changed.
    const attributes = this.features.parse(listFeatures(record));
    fillIn(attributes, record);
    return this.get("isUnread") ? { ...attributes, isUnread: false } : attributes;
  }

  override parseLinksImage([link]: Link[]): unknown {
    return { imageSrc: link?.getHref() ?? null };
  }

  override parseLinksFilterEvents([link]: Link[]): unknown {
    return link && { filterEventsUrl: link.getHref() };
  }

  /** After a yes the compiler knows the feature's operations and attributes. */
  hasFeature<F extends Feature>(feature: F): this is DeviceWith<F> {
    return this.features?.has(feature) ?? false;
  }

  isGroup(): boolean {
    return this.hasFeature(Group);
  }

  override countChanges(): number {
    const { eventCount = 0 } = this.hasFeature(Group) ? this.getGroupMembers() : {};
    return super.countChanges() + eventCount;
  }

  isNameEditable(): boolean {
    if ([Group, SolarPanel, Sprinkler].some((feature) => this.hasFeature(feature))) return false;
    return this.get("name_editable") ?? true;
  }

  /** What screens say of it in a word or two. */
  describeStatus(): string {
    return this.get("isUnread") ? getTexts(texts).unknown : upperFirst(this.get("status") ?? "");
  }

  getDeviceTypeString(): string {
    return this.get("type") || "Device";
  }

  /** Follows one of the device's action links. The device takes the reply, unless the options say otherwise. */
  async executeDeviceAction(
    link: LinkRecord,
    data?: unknown,
    { updateModelWithResponse, fetchModelWhenDone = false, ...options }: DeviceActionOptions = {},
  ): Promise<unknown> {
    const takesReply = updateModelWithResponse ?? !fetchModelWhenDone;
    const result = await followLink(this, link, {
      ...options,
      device: this,
      data: link.method === "GET" ? undefined : (data as object),
      updateModelWithResponse: takesReply,
    });
    if (fetchModelWhenDone || (takesReply && !isDeviceRecord(result))) await this.readResult();
    return result;
  }

  /**
   * Reads the device after an action, which is done whether it can be read or not. A button that still offered the action would
   * undo it: a device that can't be read counts as out of reach until something brings it. Resolves with whether it
   * could be read.
   */
  async readResult(read = (options: object): PromiseLike<unknown> => this.fetch(options)): Promise<boolean> {
    const attempts = new PromiseRetrier(() => read({ quiet: true, timeout: 5000 }), 2, 1000);
    await attempts.run().catch(() => {
      if (!this.get("isUnread")) this.readUntilKnown(read);
      this.set({ isUnread: true });
    });
    return !this.get("isUnread");
  }

  /** The next poll may be a minute off: too long for a button that does nothing. */
  private async readUntilKnown(read: (options: object) => PromiseLike<unknown>) {
    const isRunOver = watchForEndOfRun();
    for (let pause = 2000; pause < 60_000; pause *= 2) {
      await sleep(pause);
      if (isRunOver() || this.isGone() || !this.get("isUnread")) return;
      await read({ quiet: true }).then(
        () => this.set({ isUnread: false }),
        () => {},
      );
    }
  }

  executeDeviceActionThenFetch(link: LinkRecord, data?: unknown): Promise<unknown> {
    return this.executeDeviceAction(link, data, { fetchModelWhenDone: true });
  }

  /** A save sends the name alone: everything else belongs to the server, passcodes included. */
  override toJSON() {
    return { name: this.get("name") };
  }
}

function isDeviceRecord(record: unknown): boolean {
  const { _links, features, type } = (record ?? {}) as Record<string, unknown>;
  return Boolean(_links || features || type);
}

/** What the server lists, and what older records have by their type, unless listed too. */
function listFeatures(record: DeviceRecord): FeatureRecord[] {
  const listed = (record.features ?? []).filter(isPlainMap);
  const adapted = adaptOlderRecord(record, record.id ?? "");
  return [...listed, ...adapted.filter((feature) => !listed.some((other) => isSameFeature(feature, other)))];
}

function isSameFeature(
  a: FeatureRecord<{ sensor_type?: string }>,
  b: FeatureRecord<{ sensor_type?: string }>,
) {
  return a.name === b.name && a.sensor_type === b.sensor_type;
}
