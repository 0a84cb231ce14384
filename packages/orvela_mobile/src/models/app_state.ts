import { setValueAtPath } from "orvela_mobile/flux_like/store";
import { Model } from "orvela_mobile/framework/model";
import type { SyncOptions } from "orvela_mobile/framework/synchronise";
import { BaseModel } from "orvela_mobile/models/base_model";
import { LocalSettings } from "orvela_mobile/models/local_settings";
import type { Location } from "orvela_mobile/models/location";

interface AppStateAttributes {
  /** The current building, or null while the list of buildings is shown. */
  currentLocation: Location | null;
  userAuthenticated: boolean;
  inDemoMode?: boolean;
  isFirstVisit?: boolean;
  isAccountPaused?: boolean;
}

/**
 * The state of the app: the current building, and whether the app is unlocked or in demo mode. Also sets
 * `backgroundLoading` in the store while data are loading in the background.
 */
export class AppState extends Model<AppStateAttributes> {
  declare private loading: Set<BaseModel>;

  override initialize(): void {
    this.loading = new Set();
    this.set({
      currentLocation: null,
      userAuthenticated:
        Boolean(this.inDemoMode) ||
        (!this.isAccountPaused && LocalSettings.isActivated() && !LocalSettings.lockRequired()),
    });
    this.listenTo(
      BaseModel.Events,
      "request",
      (resource: BaseModel, _request: unknown, options: SyncOptions<BaseModel>) => {
        if (resource.get("id")) this.markLoading(resource, true, options);
      },
    );
    this.listenTo(
      BaseModel.Events,
      "sync error",
      (resource: BaseModel, _reply: unknown, options: SyncOptions<BaseModel>) => {
        this.markLoading(resource, false, options);
      },
    );
  }

  get currentLocation(): Location | null {
    return this.get("currentLocation");
  }

  set currentLocation(location: Location | null) {
    this.set("currentLocation", location);
  }

  get userAuthenticated(): boolean {
    return this.get("userAuthenticated");
  }

  set userAuthenticated(isAuthenticated: boolean) {
    this.set("userAuthenticated", isAuthenticated);
  }

  get inDemoMode(): boolean | undefined {
    return this.get("inDemoMode");
  }

  set inDemoMode(isDemo: boolean | undefined) {
    this.set("inDemoMode", isDemo);
  }

  get isFirstVisit(): boolean | undefined {
    return this.get("isFirstVisit");
  }

  set isFirstVisit(isFirst: boolean | undefined) {
    this.set("isFirstVisit", isFirst);
  }

  /**
   * Whether the app acts as if nobody were signed in, although the phone may have stored an account. This is so in
   * demo mode, on signed-out pages, and if another version of the app has stored a kind of app lock that this version
   * doesn't know.
   */
  get isAccountPaused(): boolean {
    return Boolean(this.inDemoMode || this.get("isAccountPaused")) || !LocalSettings.isLockKnown();
  }

  /** Whether the user has to unlock the app before data of the account may be shown. */
  get isLocked(): boolean {
    return LocalSettings.isActivated() && !this.isAccountPaused && !this.userAuthenticated;
  }

  resetCurrentLocation(): void {
    setValueAtPath("appState.currentLocation", null);
  }

  private markLoading(resource: BaseModel, isLoading: boolean, options?: SyncOptions<BaseModel>): void {
    if (!options?.useBackgroundLoadingIndicator) return;
    if (isLoading) this.loading.add(resource);
    else this.loading.delete(resource);
    setValueAtPath("backgroundLoading", this.loading.size > 0);
  }
}
