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
import { type AttributesOf, flag, icon, number, oneOf, text } from "./fields";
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

/** One or more icons, as the server describes them: by name, by name with modifiers, or as a list of both. */
export type ServerIcon = string | { name: string; modifiers?: string[] } | ServerIcon[];

/** The fields that all devices may have. Other fields belong to features. */
const fields = {
  ...olderFields,
  name: text,
  /** The kind of device, such as "vvk_thermostat", "switch" or "group". */
  type: text,
  icon,
  status: text,
  status_secondary: text,
  status_tertiary: text,
  status_icon: icon,
  temperature_scale: oneOf("c", "f"),
  generic_input_sensors: inputSensors,
  battery_level: number,
  /** The speed of a thermostat's compressor, from 0 to 1. */
  compressor_speed: number,
  standby_mode: flag,
  name_editable: flag,
};

export interface DeviceAttributes extends AttributesOf<typeof fields> {
  id?: string;
  imageSrc?: string | null;
  filterEventsUrl?: string;
  /** Whether the device's state is unknown, because the device couldn't be fetched after an action. */
  isStateUnknown?: boolean;
  settings: BaseCollection<Setting>;
  /** The zones of a "vvk_thermostat". */
  zones?: { id: number; _links: { self: { href: string } } }[];
}

interface DeviceRecord extends Partial<DeviceAttributes> {
  features?: FeatureRecord[];
}

/**
 * The options for the request of a device's action. The action's data aren't included, since they are a separate
 * argument.
 */
export type DeviceActionOptions = Omit<FollowLinkOptions, "data">;

/**
 * A device of a building, or a group of devices. Its attributes and operations depend on the features that the server
 * lists; check them with `hasFeature`.
 */
export class Device extends automatable(editable(BaseModel))<DeviceAttributes> {
  static override fields = fields;
  static override nestedCollections = { settings: { collection: BaseCollection, model: Setting } };
  static override validations = { name: { required: true, label: () => getTexts(texts).name } };

  declare private features?: FeatureSet;

  /** The group that contains this device. */
  get parentGroup(): Device | undefined {
    const groups = [...this.holders].map((list) => (list as DeviceList).group);
    return groups.find((group) => group && !group.isGone());
  }

  /** Fetches the device with its details. Removes the device from its lists if the server no longer knows it. */
  override fetchWithDetails(options?: object): PromiseWithAbort<unknown> {
    const reply = super.fetchWithDetails(options);
    reply.catch((failure) => {
      if (!(failure instanceof RequestHandle) || failure.status !== 404) return;
      if (failure.options.url === this.url()) for (const list of this.holders) list.remove(this);
    });
    return reply;
  }

  override onParse(reply: unknown): Partial<DeviceAttributes> {
    // Ignores replies without a device, since the replies of some actions contain only a message.
    if (!isDeviceRecord(unwrapReply(reply))) return {};
    const record: DeviceRecord = super.onParse(reply);
    if (!record.features && !record.type) return record;
    this.features ??= new FeatureSet(this);
    // Parses the features but also keeps the record's `features` as an attribute. "change" is thus raised even for
    // values that have no attribute, such as the humidity.
    const attributes = this.features.parse(listFeatures(record));
    fillIn(attributes, record);
    return this.get("isStateUnknown") ? { ...attributes, isStateUnknown: false } : attributes;
  }

  override parseLinksImage([link]: Link[]): unknown {
    return { imageSrc: link?.getHref() ?? null };
  }

  override parseLinksFilterEvents([link]: Link[]): unknown {
    return link && { filterEventsUrl: link.getHref() };
  }

  /** Whether the device has a feature. After this check TypeScript knows the feature's operations and attributes. */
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

  /** A short text for the device's state, such as "Locked". */
  describeStatus(): string {
    return this.get("isStateUnknown") ? getTexts(texts).unknown : upperFirst(this.get("status") ?? "");
  }

  getDeviceTypeString(): string {
    return this.get("type") || "Device";
  }

  /** Follows an action link of the device. By default the reply updates the device. */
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
   * Fetches the device after an action. If the request fails, the device's controls are disabled until a later
   * request succeeds: a button that still showed the old state could undo the action. Resolves with true if the
   * device could be fetched.
   */
  async readResult(read = (options: object): PromiseLike<unknown> => this.fetch(options)): Promise<boolean> {
    const attempts = new PromiseRetrier(() => read({ quiet: true, timeout: 5000 }), 2, 1000);
    await attempts.run().catch(() => {
      if (!this.get("isStateUnknown")) this.readUntilKnown(read);
      this.set({ isStateUnknown: true });
    });
    return !this.get("isStateUnknown");
  }

  /**
   * Retries fetching the device a few times. The controls are disabled until its state is known, and the next poll
   * may be a minute away.
   */
  private async readUntilKnown(read: (options: object) => PromiseLike<unknown>) {
    const isRunOver = watchForEndOfRun();
    for (let pause = 2000; pause < 60_000; pause *= 2) {
      await sleep(pause);
      if (isRunOver() || this.isGone() || !this.get("isStateUnknown")) return;
      await read({ quiet: true }).then(
        () => this.set({ isStateUnknown: false }),
        () => {},
      );
    }
  }

  executeDeviceActionThenFetch(link: LinkRecord, data?: unknown): Promise<unknown> {
    return this.executeDeviceAction(link, data, { fetchModelWhenDone: true });
  }

  /** The data that are sent to save the device. Only the name can be changed this way. */
  override toJSON() {
    return { name: this.get("name") };
  }
}

function isDeviceRecord(record: unknown): boolean {
  const { _links, features, type } = (record ?? {}) as Record<string, unknown>;
  return Boolean(_links || features || type);
}

/** Lists the features in a device's record, and adds those that older records describe with other fields. */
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
