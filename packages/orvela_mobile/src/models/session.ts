import { Environment } from "orvela_mobile/environment";
import { ErrorReporter } from "orvela_mobile/error_reporter";
import type { StreamLink } from "orvela_mobile/event_stream";
import { Dispatch } from "orvela_mobile/flux_like/dispatch";
import { Store, setValueAtPath } from "orvela_mobile/flux_like/store";
import type { Link } from "orvela_mobile/framework/link";
import { MediaType } from "orvela_mobile/framework/media_type";
import { Reading } from "orvela_mobile/framework/reading";
import type { SyncMethod, SyncOptions } from "orvela_mobile/framework/synchronise";
import { Account } from "orvela_mobile/models/account";
import { AlertCollection } from "orvela_mobile/models/alert_collection";
import { BaseCollection } from "orvela_mobile/models/base_collection";
import { BaseModel } from "orvela_mobile/models/base_model";
import { Choice } from "orvela_mobile/models/choice";
import { shortenDeviceLists } from "orvela_mobile/models/device_records";
import { type AttributesOf, flag, number } from "orvela_mobile/models/fields";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { Location } from "orvela_mobile/models/location";
import { LocationCollection } from "orvela_mobile/models/location_collection";
import { NewsCollection } from "orvela_mobile/models/news_collection";
import { PhoneCollection } from "orvela_mobile/models/phone_collection";
import { PlatformInterface } from "orvela_mobile/platform";
import type { ServerReply } from "orvela_mobile/platforms/types";
import { tellEventStream } from "orvela_mobile/tellEventStream";
import { Url } from "orvela_mobile/url";

/** The user's permissions and data about this phone. */
const fields = {
  can_control_automations: flag,
  can_manage_locks: flag,
  can_view_videos: flag,
  can_receive_notifications: flag,
  is_activated_by_activation_code: number,
};

interface SessionAttributes {
  id?: string;
  /** Whether the data are from the session cache and haven't been confirmed by the server yet. */
  cached: boolean;
  canControlAutomations: boolean;
  canManageLocks: boolean;
  canViewVideos: boolean;
  canReceiveNotification: boolean;
  /** 0 after a sign-in with a password, 1 after an activation by code. */
  isActivatedByActivationCode: number | null;
  account?: Account;
  /** The event stream, on which the server pushes changes. */
  eventStream?: StreamLink;
  alerts: AlertCollection;
  choices: BaseCollection<Choice>;
  geofences: BaseCollection;
  locations: LocationCollection;
  news: NewsCollection;
  phones: PhoneCollection;
}

const LISTS = {
  [MediaType.ALERT]: "alerts",
  [MediaType.CHOICE]: "choices",
  [MediaType.GEOFENCE]: "geofences",
  [MediaType.NEWS]: "news",
  [MediaType.PHONE]: "phones",
} as const;

/**
 * The number of devices that the session cache keeps, which is enough to fill the screen until the server answers.
 * Writing all devices of a large building would block the page.
 */
const KEPT_DEVICES = 40;

type LoadOptions = Pick<SyncOptions<unknown>, "quiet" | "useBackgroundLoadingIndicator">;

const IN_BACKGROUND: LoadOptions = { useBackgroundLoadingIndicator: true };

/**
 * The session of the signed-in user, whose links lead to all other resources. The demo sessions override the members
 * whose names begin with "_".
 */
export class Session extends BaseModel<SessionAttributes> {
  static override fields = fields;
  static override nestedCollections = {
    alerts: { collection: AlertCollection },
    choices: { collection: BaseCollection, model: Choice },
    geofences: { collection: BaseCollection },
    locations: { collection: LocationCollection },
    news: { collection: NewsCollection },
    phones: { collection: PhoneCollection },
  };

  declare private runningLoads?: number;
  declare private isLoaded?: boolean;
  declare private isLatest?: boolean;
  declare private isEntering?: boolean;

  constructor(...args: ConstructorParameters<typeof BaseModel>) {
    super(...args);
    const alerts = this.get("alerts");
    this.listenTo(alerts, "update reset", () => {
      if (this.isCurrent()) setValueAtPath("showAlertsBadge", alerts.hasUnacknowledgedAlerts());
    });
  }

  override initialize(): void {
    this.setUrl(`${LocalSettings.getHost()}/mobile/session`);
  }

  /** Sets the session's URL before each request, since the user may have chosen another server. */
  override sync(method: SyncMethod, options: SyncOptions<this>) {
    this.setUrl(`${LocalSettings.getHost()}/mobile/session`);
    return super.sync(method, options);
  }

  override onParse(reply: unknown): Partial<SessionAttributes> {
    const record = super.onParse(reply) as Partial<SessionAttributes> & AttributesOf<typeof fields>;
    return {
      ...record,
      cached: record.cached ?? false,
      canControlAutomations: Boolean(record.can_control_automations),
      canManageLocks: Boolean(record.can_manage_locks),
      canViewVideos: Boolean(record.can_view_videos),
      canReceiveNotification: Boolean(record.can_receive_notifications),
      isActivatedByActivationCode: record.is_activated_by_activation_code ?? null,
    };
  }

  override parseLinksSelf(links: Link[]) {
    const host = Url.getHostAddress(links[0]?.getHref() ?? "");
    if (host && host !== LocalSettings.getHost() && !Environment.isTestRunner()) {
      console.warn(`The session of ${LocalSettings.getHost()} calls itself one of ${host}`);
    }
    return super.parseLinksSelf(links);
  }

  override parseLinksChild(links: Link[]): void {
    if (links.length === 0) return;
    // Skips buildings without a URL, since they couldn't be opened.
    const locations = links.filter((link) => link.hasType(MediaType.LOCATION) && link.getHref());
    for (const link of links) {
      const itemType = link.getCollectionItemType();
      if (itemType && itemType in LISTS) {
        this.get(LISTS[itemType as keyof typeof LISTS]).set(link.getData(), { parse: true });
      }
    }
    this.get("locations").setLinks(locations);
  }

  override parseLinksParent(links: Link[]): Partial<SessionAttributes> {
    const data = links.find((link) => link.hasType(MediaType.ACCOUNT))?.getData();
    if (!data) return {};
    const account = this.get("account");
    if (!account) return { account: new Account(data, { parse: true }) };
    account.set(account.parse(data));
    return {};
  }

  override parseLinksStream([eventStream]: Link[]): Partial<SessionAttributes> {
    return eventStream ? { eventStream: eventStream as StreamLink } : {};
  }

  hasMultipleLocations(): boolean {
    return this.get("locations").length > 1;
  }

  hasUnreadNews(): boolean {
    return !this.get("cached") && this.get("news").find((item) => Boolean(item.get("unread"))) !== undefined;
  }

  /** The building that is opened at the start: the user's choice, or else the first one. */
  getDefaultLocation(): Location | undefined {
    const locations = this.get("locations");
    return locations.get(this._defaultLocationId()) ?? locations.first();
  }

  isPopulating(): boolean {
    return Boolean(this.runningLoads);
  }

  hasPopulated(): boolean {
    return Boolean(this.isLoaded);
  }

  /** Whether the latest attempt to load the session and its building has succeeded. */
  isUpToDate(): boolean {
    return Boolean(this.isLatest);
  }

  /** Whether a building will be opened when the session has loaded. */
  isEnteringBuilding(): boolean {
    return Boolean(this.isEntering);
  }

  /**
   * Shows the data in the session cache, then loads the session and the current building. The default building is
   * only opened if the user hasn't seen the list of buildings yet. Stops silently if another session has replaced
   * this one. Rejects if a request fails. If `quiet`, a failure isn't shown to the user and the app doesn't load the
   * session again.
   */
  async populate({ quiet }: { quiet?: true } = {}): Promise<void> {
    const isStart = this.get("locations").length === 0;
    // Shows the session cache only until the server has replied once, since the cache is older than any reply.
    if (isStart && this.get("cached") !== false && !LocalSettings.getShowSonavikOnStartup())
      this.showEarlierStart();
    const origin = getCurrentLocation();
    const isEntering = isStart && !origin;
    if (isEntering) this.isEntering = true;
    this.runningLoads = (this.runningLoads ?? 0) + 1;
    if (!quiet) this.isLatest = false;
    try {
      await this.load(origin, isEntering, quiet ? { quiet } : IN_BACKGROUND);
      this.isLoaded = true;
      this.isLatest = true;
    } finally {
      if (isEntering) this.isEntering = false;
      this.runningLoads -= 1;
      this.trigger("load_ended");
    }
  }

  _loadFromCache(): void {
    const replies = PlatformInterface.getSessionCache();
    const reply = replies[this.url() ?? ""];
    if (!reply) return;
    this.set(this.parse(reply));
    const location = this.getDefaultLocation();
    const locationReply = replies[location?.url() ?? ""];
    if (!location || !locationReply || !this.isCurrent()) return;
    location.set(location.parse(locationReply));
    Dispatch("LOCATION_CHANGE", location);
  }

  /** Stores the current building in the session cache, and removes all other buildings from the cache. */
  keepLocationForNextStart(reply: ServerReply): void {
    const replies = PlatformInterface.getSessionCache();
    for (const location of this.get("locations")) delete replies[location.url() ?? ""];
    this._addToSessionCache(shortenDeviceLists(reply, KEPT_DEVICES));
  }

  _addToSessionCache(reply: unknown): void {
    PlatformInterface.addToSessionCache(reply as ServerReply);
  }

  _defaultLocationId(): string | number | undefined {
    return LocalSettings.getDefaultLocationId();
  }

  private showEarlierStart(): void {
    try {
      new Reading().take(() => this._loadFromCache());
    } catch (error) {
      // Ignores a cache that can't be read, such as one from another version of the app. The server's reply will
      // follow.
      ErrorReporter.captureException(error);
    }
  }

  private async load(origin: Location | undefined, isEntering: boolean, options: LoadOptions): Promise<void> {
    const body = {
      ...PlatformInterface.getAppInfo(),
      tracked_settings: {
        dark_mode: LocalSettings.getDarkMode(),
        multi_video_enabled: LocalSettings.getMultiVideoEnabled(),
      },
    };
    const reply = await this.fetch({
      ...options,
      method: "POST",
      contentType: "application/json",
      data: JSON.stringify(body),
    });
    if (!this.isCurrent()) return;
    this._addToSessionCache(reply);
    await Promise.all([
      this.loadLocation(origin, isEntering, options),
      this.get("account")?.fetch({ quiet: options.quiet }),
    ]);
    const eventStream = this.get("eventStream");
    if (eventStream && this.isCurrent()) tellEventStream((stream) => stream.start(eventStream));
  }

  /**
   * Loads the current building, or else the default one. Opens the default building only if `isEntering`, if there is
   * no other building, or if `origin`, the building that was open before, was deleted.
   */
  private async loadLocation(
    origin: Location | undefined,
    isEntering: boolean,
    options: LoadOptions,
  ): Promise<void> {
    const location = this.get("locations").get(getCurrentLocation()) ?? this.getDefaultLocation();
    if (!location) return Store.appState?.resetCurrentLocation();
    const reply = await location.fetch(options);
    if (!this.isCurrent()) return;
    this.keepLocationForNextStart(reply as ServerReply);
    const current = getCurrentLocation();
    const hasMoved = current !== origin;
    const isOnlyOne = this.get("locations").length === 1;
    // `enters` is also true if the building stays the same, since the event "LOCATION_CHANGE" then updates the
    // building's open pages.
    const enters = current === location || (!hasMoved && (origin || isEntering || isOnlyOne));
    if (enters) Dispatch("LOCATION_CHANGE", location);
    location.populatePendingRequestsRecursively();
  }

  private isCurrent(): boolean {
    return Store.session === this;
  }
}

/** The current building. */
const getCurrentLocation = () => Store.appState?.currentLocation ?? undefined;
