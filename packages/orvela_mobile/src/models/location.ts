import { watchForEndOfRun } from "orvela_mobile/endRun";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import type { Link } from "orvela_mobile/framework/link";
import { MediaType } from "orvela_mobile/framework/media_type";
import { captureReading } from "orvela_mobile/framework/reading";
import { unwrapReply } from "orvela_mobile/framework/resource";
import type { SetOptions } from "orvela_mobile/framework/synced_model";
import type { SyncOptions } from "orvela_mobile/framework/synchronise";
import type { Pending } from "orvela_mobile/http/client";
import { AutomationCollection } from "orvela_mobile/models/automation_collection";
import { BaseModel } from "orvela_mobile/models/base_model";
import { DeviceCollection } from "orvela_mobile/models/device_collection";
import { EventCollection } from "orvela_mobile/models/event_collection";
import { type AttributesOf, list, record, text } from "orvela_mobile/models/fields";
import { editable } from "orvela_mobile/models/mixins/editable";
import { ModeCollection } from "orvela_mobile/models/mode_collection";
import { OperationCollection } from "orvela_mobile/models/operation_collection";
import { RecordedVideoCollection } from "orvela_mobile/models/recorded_video_collection";
import { requestLink } from "orvela_mobile/models/requestLink";
import { Schema } from "orvela_mobile/models/schema";
import { sleep } from "ov-components/utils/sleep";

const FIRST_TILES_PAUSE = 300;
const IN_STEPS = { parse: true, asyncParseDelay: 1 };

/** A third-party service with access to the building. A DELETE request to its "self" link ends the access. */
const integration = {
  name: text,
  /** When the service got access, in ISO 8601. */
  created_at: text,
};

export type Integration = AttributesOf<typeof integration> & { name: string };

const fields = { name: text, postal_code: text, integrations: list(record(integration, "name")) };

interface LocationAttributes extends AttributesOf<typeof fields> {
  id?: string;
  /** Whether all devices and automations were parsed at least once. */
  hasParsedChildCollections?: boolean;
  hasGroupSaveChanges?: boolean;
  /** The form for the building's own settings. */
  detailsSchema?: Schema;
  automations: AutomationCollection;
  /** The devices and groups, without the members of groups. */
  devices: DeviceCollection;
  events: EventCollection;
  modes: ModeCollection;
  operations: OperationCollection;
  recordedVideos: RecordedVideoCollection;
}

interface ReplyOptions extends SetOptions {
  /** Whether the reply is from a poll. Only other replies are passed on to the phone's voice control. */
  isPolled?: boolean;
}

/** A building with its devices, automations and other lists. */
export class Location extends editable(BaseModel)<LocationAttributes> {
  static override fields = fields;
  static override nestedCollections = {
    automations: { collection: AutomationCollection },
    devices: { collection: DeviceCollection },
    events: { collection: EventCollection },
    modes: { collection: ModeCollection },
    operations: { collection: OperationCollection },
    recordedVideos: { collection: RecordedVideoCollection },
  };

  /** When the building was last loaded, in ISO 8601. */
  declare loadedAt?: string;
  declare private applyingLists?: Promise<PromiseSettledResult<unknown>[]>;
  declare private isListed?: boolean;
  declare private isFromEarlierStart?: boolean;
  declare private deviceCountInReply?: number;

  constructor(...args: ConstructorParameters<typeof BaseModel>) {
    super(...args);
    this.listenTo(this.get("modes"), "reload_automations", () => {
      const automations = this.get("automations");
      if (automations.hasUrl()) automations.fetch();
    });
  }

  /**
   * Parses the building's own fields. Long lists are parsed in steps after this method has returned. Voice control
   * isn't informed of replies from the session cache, which contain nothing new.
   */
  override onParse(reply: unknown, options: ReplyOptions = {}): Partial<LocationAttributes> {
    const isFromCache = unwrapReply(reply).cached === true;
    this.isFromEarlierStart = isFromCache && !this.get("hasParsedChildCollections");
    const earlierLists = this.applyingLists;
    // Removes `_links`, whose embedded data belong to the lists. As an attribute, `_links` would turn every change of
    // a device into a change of the building.
    const { _links, ...attributes } = super.onParse(reply) as Partial<LocationAttributes> & {
      _links?: object;
    };
    if (this.applyingLists !== earlierLists) {
      if (!isFromCache) {
        this.loadedAt = new Date().toISOString();
        this.trigger("loaded");
      }
      this.finishLists(isFromCache || options.isPolled);
    }
    return attributes;
  }

  applyPoll(reply: unknown): void {
    const options: ReplyOptions = { isPolled: true };
    this.set(this.parse(reply, options));
  }

  /** Fetches only the building. Its "details" link leads to a form instead of further data. */
  override fetchWithDetails(options?: SyncOptions<this>): Pending<unknown> {
    return this.fetch(options);
  }

  override parseLinksChild(links: Link[]): Partial<LocationAttributes> {
    if (links.length === 0) return {};
    const devices = links.find((link) => link.getCollectionItemType() === MediaType.DEVICE);
    this.deviceCountInReply = devices && countItems(devices);
    const showsEarlierStart = this.isFromEarlierStart && devices !== undefined;
    if (showsEarlierStart) this.get("devices").setFirst(devices.getData());
    this.applyingLists = showsEarlierStart
      ? this.fillAfterFirstTiles(links)
      : Promise.allSettled(this.fillLists(links));
    return showsEarlierStart ? { hasParsedChildCollections: true } : {};
  }

  override parseLinksOperation(links: Link[]): void {
    this.get("operations").setLinks(links);
  }

  override parseLinksDetails([link]: Link[]): Partial<LocationAttributes> {
    // Keeps the existing form, since a new object after each poll would count as a change of the building.
    if (!link || this.get("detailsSchema")?.getUrl() === link.getHref()) return {};
    return { detailsSchema: Schema.fromLink(link) };
  }

  /** Resolves when the devices and automations of the latest reply were parsed, even if some were invalid. */
  async whenListsApplied(): Promise<void> {
    await this.applyingLists;
  }

  /**
   * Requests the building's number of devices from the server. The app's own list may be incomplete, and is empty if
   * the building wasn't opened yet.
   */
  async fetchDeviceCount(): Promise<number> {
    await this.fetch();
    return this.deviceCountInReply ?? this.get("devices").length;
  }

  /** The data that are sent to save the building. Only the name can be changed this way. */
  override toJSON(): object {
    return { name: this.get("name") };
  }

  /** Calls `callback` with the form for a new device or group. `schemaType` is "device" or "group". */
  getChildSchema(schemaType: string, callback: (schema: Schema) => void): Promise<void> {
    const schema = this.findChildSchema(schemaType).then(callback);
    // Prevents an unhandled rejection, since callers may ignore the promise. A failed request has already shown its
    // error.
    schema.catch(() => {});
    return schema;
  }

  unregisterThirdParty(href: string): Promise<unknown> {
    return requestLink({ href, method: "DELETE" });
  }

  /** Whether the building's tile lists the building's devices. Only the tiles on the dashboard do. */
  getDeviceListingView(): boolean {
    return Boolean(this.isListed);
  }

  allowDeviceListingView(): void {
    this.isListed = true;
  }

  preventDeviceListingView(): void {
    this.isListed = false;
  }

  private fillLists(links: Link[]): unknown[] {
    return links.map((link) => this.fillList(link));
  }

  /** Parses the other cached devices after the first devices were shown, unless the server has answered by then. */
  private async fillAfterFirstTiles(links: Link[]) {
    const isRunOver = watchForEndOfRun();
    const goOn = captureReading();
    await sleep(FIRST_TILES_PAUSE);
    const isWanted = this.isFromEarlierStart && !isRunOver();
    return Promise.allSettled(isWanted ? goOn(() => this.fillLists(links)) : []);
  }

  private fillList(link: Link): unknown {
    switch (link.getCollectionItemType()) {
      case MediaType.AUTOMATION:
        return this.get("automations").set(link.getData(), IN_STEPS);
      case MediaType.DEVICE:
        return this.get("devices").set(link.getData(), IN_STEPS);
      case MediaType.MODE:
        return this.get("modes").set(link.getData(), { parse: true });
      case MediaType.EVENT:
        return this.fillPages(this.get("events"), link);
      case MediaType.VIDEO:
        return this.fillPages(this.get("recordedVideos"), link);
    }
  }

  /**
   * Updates a list that the server sends in pages. The building's reply contains only the first page, so nothing is
   * done while the user looks at another page or a filtered list.
   */
  private fillPages(list: EventCollection | RecordedVideoCollection, link: Link): void {
    if (!list.showsOtherAddress) this.maybeParseChildLinkForCollection(list, link);
  }

  private async finishLists(isSilent = false): Promise<void> {
    const outcomes = (await this.applyingLists) ?? [];
    const failure = outcomes.find((outcome) => outcome.status === "rejected");
    if (failure) return ErrorReporter.captureException(failure.reason);
    this.set("hasParsedChildCollections", true);
    if (!isSilent) Dispatch("UPDATE_SONAVIK_HOME_PROFILE", this);
  }

  private async findChildSchema(schemaType: string): Promise<Schema> {
    const schema = await this.get("devices").createEditSchema();
    const type = schemaType.toLowerCase();
    const child = schema
      .getChildSchemas()
      .find((each) => String(each.get("label")).toLowerCase().includes(type));
    if (!child) throw new Error(`Attempted to add a ${schemaType} to a location that has no form for it`);
    const { nextSchema } = await child.getNextStep();
    return nextSchema;
  }
}

/** The number of items in a list of the building, including invalid items. */
function countItems(list: Link): number | undefined {
  const data = unwrapReply(list.getData());
  const items = Array.isArray(data) ? data : data.items;
  return Array.isArray(items) ? items.length : undefined;
}
